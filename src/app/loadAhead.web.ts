// Comes first in `index.ts`: the code of the live map is on its way while the browser still sets up the rest, which
// takes a slow phone almost a second.

// Lets the imports below load their files.
import 'expo'

function isSignedIn() {
  try {
    return Boolean(JSON.parse(localStorage.getItem('authorization') ?? '{}').fields?.data)
  } catch {
    return false
  }
}

if (isSignedIn()) {
  // Whoever needs the code tries again, and reports a failure.
  import('maplibre-gl').catch(() => {})
  import('@/screens/liveMap/VehiclesView').catch(() => {})
}
