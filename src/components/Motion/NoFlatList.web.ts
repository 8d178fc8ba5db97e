/** Stands in for React Native's list in packages that only ask whether something is one: the list itself comes with the
 * screens that have some. */
export default class FlatList {
  static [Symbol.hasInstance](value: object | null) {
    return value !== null && typeof value === 'object' && '_listRef' in value
  }
}
