import {run} from './liveMessages'

// The page's title tells the one who opened it that all is said.
run().then(
  () => {
    document.title = 'done'
  },
  failure => {
    console.error(failure)
    document.title = 'failed'
  },
)
