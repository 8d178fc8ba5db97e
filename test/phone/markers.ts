import type {View} from './views'

const isOfAndroid = ({viewName}: View) => viewName === 'RNMapsMarker'
export const isMarker = (view: View) => isOfAndroid(view) || view.viewName === 'RNMapsGoogleMarker'

/** The markers on the phones' maps, which are pictures that only change when they are drawn again. */
export function createMarkers(viewOf: WeakMap<object, View>) {
  const pictures = new Map<number, string>()
  const loaded = new Set<number>()
  const redrawn = new Set<number>()
  let drawnAt = 0

  const listContent = ({children}: View): unknown[] =>
    children
      .map(child => viewOf.get(child)!)
      .filter(({viewName}) => !viewName.includes('Callout'))
      .map(view => [{...view.props, ...view.animated}, loaded.has(view.tag), listContent(view)])
  const contentOf = (view: View) => JSON.stringify(listContent(view))
  /** An iPhone keeps the picture up to date when it is told to. Android ends that by itself. */
  const isFollowed = (view: View) => !isOfAndroid(view) && view.props.tracksViewChanges !== false

  return {
    load: (view: View) => void loaded.add(view.tag),
    mount(view: View) {
      if (!pictures.has(view.tag) || isFollowed(view)) pictures.set(view.tag, contentOf(view))
    },
    redraw(view: View) {
      drawnAt = Date.now()
      redrawn.add(view.tag)
      pictures.set(view.tag, contentOf(view))
    },
    pictureOf: (view: View) => (isFollowed(view) ? contentOf(view) : pictures.get(view.tag)!),
    isUpToDate: (view: View) => isFollowed(view) || pictures.get(view.tag) === contentOf(view),
    /** Whether no marker moves: a phone that goes on drawing is soon empty. */
    areStill: () => Date.now() - drawnAt > 300,
    /** How many markers were drawn again since the last call. */
    countRedrawn() {
      const {size} = redrawn
      redrawn.clear()
      return size
    },
    /** The one that covers the others. Android asks for their order only when they are made. */
    orderOf: (view: View) => Number((isOfAndroid(view) ? view.made : view.props).zIndex ?? 0),
  }
}
