export interface OfferedColor {
  name: string
  /** "#rrggbb" */
  color: string
}

/** The colours that can be chosen directly for emblems and tags, beside any other. */
export const offeredColors: readonly OfferedColor[] = [
  {name: 'Black', color: '#000000'},
  {name: 'White', color: '#ffffff'},
  {name: 'Red', color: '#CF0A2C'},
  {name: 'Green', color: '#81B81A'},
  {name: 'Blue', color: '#1F69F2'},
  {name: 'Purple', color: '#805A96'},
  {name: 'Orange', color: '#FF951F'},
  {name: 'Yellow', color: '#F2CB05'},
  {name: 'Pink', color: '#F26CAA'},
]
