// Put into the pages that are measured, as it stands here.

/** Answers with the time from each frame to the next, and with how often the page's own work kept the browser from
 * drawing for more than 50 milliseconds. */
globalThis.measureFrames = duration =>
  new Promise(resolve => {
    let longTasks = 0
    const observer = new PerformanceObserver(list => {
      longTasks += list.getEntries().length
    })
    observer.observe({type: 'longtask'})
    const times = []
    const end = performance.now() + duration
    requestAnimationFrame(function note(time) {
      times.push(time)
      if (time < end) return requestAnimationFrame(note)
      observer.disconnect()
      resolve({longTasks, frames: times.slice(1).map((next, index) => next - times[index])})
    })
  })

/** Answers with when the page could be used, and what it had fetched of scripts by then. */
globalThis.measureStart = selectors =>
  new Promise(resolve => {
    requestAnimationFrame(function look() {
      if (!selectors.every(selector => document.querySelector(selector)))
        return requestAnimationFrame(look)
      const scripts = performance
        .getEntriesByType('resource')
        .filter(({name}) => name.endsWith('.js'))
      const weight = scripts.reduce((sum, {encodedBodySize}) => sum + encodedBodySize, 0)
      resolve({time: performance.now(), weight})
    })
  })

/** When each position of each vehicle was first drawn; null while nobody wants to know. */
globalThis.shownPositions = null

function notePositions(fiber, vehicleId, shown) {
  for (let next = fiber; next; next = next.sibling) {
    const props = next.memoizedProps
    const id = props?.vehicleId ?? vehicleId
    const markers =
      props?.markers ?? (id && props?.coordinate ? [{id, coordinate: props.coordinate}] : [])
    for (const marker of markers) {
      const {latitude, longitude} = marker.coordinate
      shown.push([marker.id, latitude, longitude].join())
    }
    notePositions(next.child, id, shown)
  }
}

// React tells the inspectors of developers whenever it has drawn something.
globalThis.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
  supportsFiber: true,
  inject: () => 1,
  onCommitFiberUnmount() {},
  onCommitFiberRoot(_, root) {
    const positions = globalThis.shownPositions
    if (!positions) return
    const shown = []
    notePositions(root.current, undefined, shown)
    requestAnimationFrame(() => {
      for (const position of shown) positions[position] ??= Date.now()
    })
  },
}
