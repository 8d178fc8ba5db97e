import {run} from './liveMessages'

// The title of the page reports the end to the process that opened it.
run().then(
  () => {
    document.title = 'done'
  },
  failure => {
    console.error(failure)
    document.title = 'failed'
  },
)
