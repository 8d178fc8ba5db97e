/** Builds the path of a request. Each inserted value stays one segment: ids may come from links and scanned
 * codes, which anybody can write. */
export const path = (texts: TemplateStringsArray, ...ids: (string | number)[]) =>
  String.raw({raw: texts}, ...ids.map(toSegment))

/** A segment of dots would lead upwards, even if it is encoded. */
const toSegment = (id: string | number) =>
  encodeURIComponent(id).replace(/^\.{1,2}$/, dots => dots.replaceAll('.', '%252E'))
