/** Runs in the page. Maps work as usual but draw nothing: without a graphics unit, drawing takes longer than
 * everything else in the application. */
export function leaveMapsUnpainted() {
  const paintNothing = () => {}
  Object.assign(WebGL2RenderingContext.prototype, {
    clear: paintNothing,
    drawArrays: paintNothing,
    drawElements: paintNothing,
  })
}
