// Runs unchanged in the pages that are measured.

/** Resolves with the time between frames, and with how often the page itself kept the browser from drawing for
 * more than 50 milliseconds. */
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

/** Resolves with the time until the page was usable, and with the scripts that it needed for that. On a slow
 * machine, later scripts are already loading by then. */
globalThis.measureStart = selectors =>
  new Promise(resolve => {
    requestAnimationFrame(function look() {
      if (!selectors.every(selector => document.querySelector(selector)))
        return requestAnimationFrame(look)
      const scripts = performance
        .getEntriesByType('resource')
        .filter(({name}) => name.endsWith('.js') && !name.includes('laterCode'))
      const weight = scripts.reduce((sum, {encodedBodySize}) => sum + encodedBodySize, 0)
      resolve({time: performance.now(), weight})
    })
  })

/** Resolves with what somebody sees who comes for the first time: when there is a picture at all, and each of the parts
 * that these selectors find, and how much script there was until the last one. */
globalThis.measureFirstVisit = parts =>
  new Promise(resolve => {
    const seen = {}
    requestAnimationFrame(function look() {
      const [picture] = performance.getEntriesByName('first-contentful-paint')
      if (picture) seen.picture ??= picture.startTime
      for (const [name, selector] of Object.entries(parts)) {
        if (document.querySelector(selector)) seen[name] ??= performance.now()
      }
      if (Object.keys(seen).length <= Object.keys(parts).length) return requestAnimationFrame(look)
      const scripts = performance
        .getEntriesByType('resource')
        .filter(({name}) => name.endsWith('.js'))
      const weight = scripts.reduce((sum, {encodedBodySize}) => sum + encodedBodySize, 0)
      resolve({...seen, weight})
    })
  })

/** Allows reading canvases after they were drawn. */
globalThis.keepPictures = () => {
  const {getContext} = HTMLCanvasElement.prototype
  HTMLCanvasElement.prototype.getContext = function (kind, options) {
    return getContext.call(this, kind, {...options, preserveDrawingBuffer: true})
  }
}

/** Resolves with the time between the service's largest answer and the moment when the map shows all these
 * colours, some of them in each quarter of its upper half. */
globalThis.measurePicture = colors =>
  new Promise((resolve, reject) => {
    const end = performance.now() + 60_000
    const numbers = new Set(colors.map(color => Number.parseInt(color.slice(1), 16)))
    const copy = document.createElement('canvas').getContext('2d', {willReadFrequently: true})
    requestAnimationFrame(function look() {
      const map = document.querySelector('canvas.maplibregl-canvas')
      const {width} = map
      const height = Math.floor(map.height / 2)
      Object.assign(copy.canvas, {width, height})
      copy.drawImage(map, 0, 0)
      const {data} = copy.getImageData(0, 0, width, height)
      const seen = new Set()
      const quarters = new Set()
      for (let index = 0; index < data.length; index += 4) {
        const color = (data[index] << 16) + (data[index + 1] << 8) + data[index + 2]
        if (!numbers.has(color)) continue
        seen.add(color)
        const [x, y] = [(index / 4) % width, index / 4 / width]
        quarters.add(Number(x > width / 2) + 2 * Number(y > height / 2))
      }
      const time = performance.now()
      if (time > end) return reject(new Error('The picture was never complete.'))
      if (seen.size < colors.length || quarters.size < 4) return requestAnimationFrame(look)
      const answers = performance
        .getEntriesByType('resource')
        .filter(({initiatorType}) => ['xmlhttprequest', 'fetch'].includes(initiatorType))
      const largest = answers.reduce((a, b) => (a.encodedBodySize > b.encodedBodySize ? a : b))
      resolve(time - largest.responseEnd)
    })
  })

/** When each position of each vehicle was first drawn; null while this is not measured. */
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

// React calls this hook of the developer tools after each render.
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
