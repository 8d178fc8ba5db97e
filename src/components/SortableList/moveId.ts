/** Moves an id by some places in the list, at most to an end. */
export function moveId(ids: readonly string[], id: string, places: number): string[] {
  const others = ids.filter(other => other !== id)
  const place = Math.max(0, Math.min(ids.indexOf(id) + places, others.length))
  return [...others.slice(0, place), id, ...others.slice(place)]
}
