/** One rule of a map style, in the format of the phones' map provider. */
export interface MapStyleRule {
  /** Empty: the map keeps its default look. */
  featureType?: string
  elementType: string
  stylers: {color: string}[]
}

const rule = (elementType: string, color: string, featureType?: string): MapStyleRule => ({
  ...(featureType && {featureType}),
  elementType,
  stylers: [{color}],
})

export const lightMap = {
  CUSTOM_MAP_STYLE_BACKGROUND_COLOR: '#EDEBE4' as const,
  /** Empty: the map keeps its provider's look. */
  CUSTOM_MAP_STYLE: [] as MapStyleRule[],
}

export const darkMap = {
  CUSTOM_MAP_STYLE_BACKGROUND_COLOR: '#242f3e' as const,
  CUSTOM_MAP_STYLE: [
    rule('geometry', '#242f3e'),
    rule('labels.text.fill', '#746855'),
    rule('labels.text.stroke', '#242f3e'),
    rule('geometry', '#757575', 'administrative.country'),
    rule('labels.text.fill', '#d59563', 'administrative.locality'),
    rule('geometry', '#757575', 'administrative.province'),
    rule('labels.text.fill', '#d59563', 'poi'),
    rule('geometry', '#263c3f', 'poi.park'),
    rule('labels.text.fill', '#6b9a76', 'poi.park'),
    rule('geometry', '#38414e', 'road'),
    rule('geometry.stroke', '#212a37', 'road'),
    rule('labels.text.fill', '#9ca5b3', 'road'),
    rule('geometry', '#746855', 'road.highway'),
    rule('geometry.stroke', '#1f2835', 'road.highway'),
    rule('labels.text.fill', '#f3d19c', 'road.highway'),
    rule('geometry', '#2f3948', 'transit'),
    rule('labels.text.fill', '#d59563', 'transit.station'),
    rule('geometry', '#17263c', 'water'),
    rule('labels.text.fill', '#515c6d', 'water'),
    rule('labels.text.stroke', '#17263c', 'water'),
  ],
}
