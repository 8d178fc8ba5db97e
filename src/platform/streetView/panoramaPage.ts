import {webServicesKey} from '../buildConfig/webServicesKey'
import type {StreetViewProps} from './StreetView.types'

/** A page that shows the panorama nearest to the place, or posts the reason why it cannot. */
export const panoramaPage = ({
  coordinate: {latitude, longitude},
  heading,
}: Pick<StreetViewProps, 'coordinate' | 'heading'>) => `<!doctype html>
<meta name="viewport" content="width=device-width">
<style>html, body, #panorama { height: 100%; margin: 0; background: #000 }</style>
<div id="panorama"></div>
<script>
  const fail = reason =>
    window.ReactNativeWebView
      ? window.ReactNativeWebView.postMessage(reason)
      : window.parent.postMessage(reason, '*')
  window.gm_authFailure = () => fail('other')
  async function show() {
    const location = {lat: ${Number(latitude)}, lng: ${Number(longitude)}}
    try {
      const {data} = await new google.maps.StreetViewService().getPanorama({location, radius: 50})
      new google.maps.StreetViewPanorama(document.getElementById('panorama'), {
        pano: data.location.pano,
        pov: {heading: ${Number(heading)}, pitch: 0},
        addressControl: false,
        fullscreenControl: false,
      })
    } catch (failure) {
      fail(failure.code === 'ZERO_RESULTS' ? 'noPanorama' : 'other')
    }
  }
</script>
<script
  async
  src="https://maps.googleapis.com/maps/api/js?key=${encodeURIComponent(webServicesKey)}&callback=show"
  onerror="fail('other')"
></script>`

export const toFailure = (message: string) => (message === 'noPanorama' ? 'noPanorama' : 'other')
