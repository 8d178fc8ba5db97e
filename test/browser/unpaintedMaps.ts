/** Runs in the page. Maps work as ever, but have no picture: without a graphics unit it takes longer than all the rest of
 * the application. */
export function leaveMapsUnpainted() {
  const paintNothing = () => {}
  Object.assign(WebGL2RenderingContext.prototype, {
    clear: paintNothing,
    drawArrays: paintNothing,
    drawElements: paintNothing,
  })
}
