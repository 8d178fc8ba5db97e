/** Writes the address of a request. What is filled in stays one segment of it: ids also come from links and
 * scanned codes, which anybody can write. */
export const path = (texts: TemplateStringsArray, ...ids: (string | number)[]) =>
  String.raw({raw: texts}, ...ids.map(toSegment))

/** Dots alone would lead upwards, also when they are encoded once. */
const toSegment = (id: string | number) =>
  encodeURIComponent(id).replace(/^\.{1,2}$/, dots => dots.replaceAll('.', '%252E'))
