import {circle, roundedBox} from './outlines'

export interface Drawing {
  /** Width and height in points at which the icon is at home; its lines are 2 points wide there. */
  size: readonly [number, number]
  lines?: string
  /** Filled areas. An outline inside another cuts a hole. */
  areas?: string
}

const STANDARD = [24, 24] as const

const carFront = (x: number, y: number) =>
  [
    `M${x + 2} ${y + 6}l1.5-4.6a2 2 0 0 1 1.9-1.4h7.2a2 2 0 0 1 1.9 1.4l1.5 4.6`,
    roundedBox(x, y + 6, 18, 6.5),
    `M${x + 3} ${y + 12.5}v2M${x + 15} ${y + 12.5}v2`,
    `M${x + 4} ${y + 9.25}h.5M${x + 13.5} ${y + 9.25}h.5`,
  ].join('')

/** All icons are drawn by one hand: lines with round ends and corners, on whole points where they run
 * straight, and solid areas only where an icon is smaller than 16 points or a maker's mark. */
export const drawings = {
  // Controls
  close: {size: STANDARD, lines: 'M6 6l12 12M18 6L6 18'},
  plus: {size: STANDARD, lines: 'M12 5v14M5 12h14'},
  tick: {size: [12, 12], lines: 'M1.75 6.5l3 3l5.5-7'},
  disclosure: {size: [7.5, 12.58], lines: 'M1.25 1.25l5 5.04l-5 5.04'},
  back: {size: STANDARD, lines: 'M15 5l-7 7l7 7'},
  chevronDown: {size: STANDARD, lines: 'M5 9l7 7l7-7'},
  chevronUp: {size: STANDARD, lines: 'M5 15l7-7l7 7'},
  more: {
    size: [20, 5.45],
    areas: circle(2.5, 2.72, 2.2) + circle(10, 2.72, 2.2) + circle(17.5, 2.72, 2.2),
  },
  menu: {size: STANDARD, lines: 'M4 6h16M4 12h16M4 18h10'},
  search: {size: STANDARD, lines: `${circle(11, 11, 7)}M16.2 16.2L20.5 20.5`},
  settings: {
    size: STANDARD,
    lines: `M4 7h7M17 7h3M4 17h3M13 17h7${circle(14, 7, 3)}${circle(10, 17, 3)}`,
  },
  refresh: {size: STANDARD, lines: 'M19.5 12a7.5 7.5 0 1 1-2.3-5.4L20 9M20 4v5h-5'},
  share: {
    size: STANDARD,
    lines: 'M12 15V3M7.5 7.5L12 3l4.5 4.5M5 12v7a2 2 0 0 0 2 2h10a2 2 0 0 0 2-2v-7',
  },
  copy: {
    size: STANDARD,
    lines: `${roundedBox(9, 9, 12, 12)}M5 15a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2`,
  },
  trash: {
    size: STANDARD,
    lines:
      'M4 6h16M9 6V4.5A1.5 1.5 0 0 1 10.5 3h3A1.5 1.5 0 0 1 15 4.5V6M6 6l.9 13.1A2 2 0 0 0 8.9 21h6.2a2 2 0 0 0 2-1.9L18 6M10 11v5M14 11v5',
  },
  pencil: {
    size: STANDARD,
    lines: 'M4 20l.8-4L16.3 4.5a2 2 0 0 1 2.8 0l.4.4a2 2 0 0 1 0 2.8L8 19.2zM14 7l3 3',
  },
  pin: {size: STANDARD, lines: 'M12 15v6M9 3h6M10 3v6l-4 4v2h12v-2l-4-4V3'},
  information: {size: STANDARD, lines: `${circle(12, 12, 9)}M12 11v5.5M12 7.5v.01`},
  question: {
    size: STANDARD,
    lines: `${circle(12, 12, 9)}M9.5 9.5a2.5 2.5 0 1 1 3.6 2.2c-.7.4-1.1.9-1.1 1.8M12 16.7v.01`,
  },
  warning: {
    size: STANDARD,
    lines:
      'M10.3 4.5L2.6 17.7A2 2 0 0 0 4.3 20.7h15.4a2 2 0 0 0 1.7-3L13.7 4.5a2 2 0 0 0-3.4 0zM12 9.5v4.5M12 17.2v.01',
  },

  // Vehicles and their parts
  car: {size: [20, 17], lines: carFront(1, 1)},
  cars: {
    size: [29, 19],
    lines: `${carFront(1, 3.5)}M11 1h8.6a2 2 0 0 1 1.9 1.4L23 7h3a2 2 0 0 1 2 2v2.5a2 2 0 0 1-2 2h-3M25 13.5v2`,
  },
  searchCars: {
    size: STANDARD,
    lines: `M3.5 11L5 6.4A2 2 0 0 1 6.9 5h7.2a2 2 0 0 1 1.9 1.4L17 9M9 17H4a2 2 0 0 1-2-2v-2a2 2 0 0 1 2-2h6M5 17v2M5.5 14h.5${circle(16, 15, 4)}M19 18l2.5 2.5`,
  },
  fuel: {
    size: STANDARD,
    lines:
      'M4 21V5a2 2 0 0 1 2-2h6a2 2 0 0 1 2 2v16M2.5 21h13M4 11h10M14 13h2a2 2 0 0 1 2 2v2.5a1.75 1.75 0 0 0 3.5 0V9.5L18 6',
  },
  battery: {
    size: STANDARD,
    lines: `${roundedBox(2, 7, 20, 13)}M6 7V4.5M18 7V4.5M6 13.5h4M14 13.5h4M16 11.5v4`,
  },
  engine: {
    size: STANDARD,
    lines: 'M10 5h6M13 5v3M7 8h9l2 3h2v-1.5h2v8h-2V16h-2l-2 3.5H9.5L7 17H5v-6h2zM2 11v6M2 14h3',
  },
  obd: {
    size: STANDARD,
    lines:
      'M4.4 5h15.2a2 2 0 0 1 2 2.3l-1.6 10a2 2 0 0 1-2 1.7H6a2 2 0 0 1-2-1.7l-1.6-10A2 2 0 0 1 4.4 5zM7 10h.01M10.3 10h.01M13.7 10h.01M17 10h.01M7.7 14h.01M10.5 14h.01M13.5 14h.01M16.3 14h.01',
  },
  road: {size: STANDARD, lines: 'M8 3L3 21M16 3l5 18M12 4v2.5M12 10.5v3M12 17.5V20.5'},
  care: {
    size: STANDARD,
    lines: 'M14.5 6.5a4.5 4.5 0 0 1 5.6-3.3L17.3 6l.7 2.3l2.3.7l2.8-2.8',
  },
  bell: {
    size: STANDARD,
    lines: 'M6 10a6 6 0 0 1 12 0c0 5 1.6 6.5 2.5 7.5h-17C4.4 16.5 6 15 6 10zM10 21h4M12 4V2.5',
  },

  // The map
  route: {
    size: STANDARD,
    lines: `${circle(6, 18.5, 2.5)}${circle(18, 5.5, 2.5)}M8.5 18.5h7.25a3.25 3.25 0 0 0 0-6.5h-7.5a3.25 3.25 0 0 1 0-6.5h7.25`,
  },
  phoneLocation: {
    size: STANDARD,
    lines: `${circle(12, 12, 6.5)}M12 2.5v3M12 18.5v3M2.5 12h3M18.5 12h3`,
    areas: circle(12, 12, 2.5),
  },
  layers: {
    size: STANDARD,
    lines: 'M12 3l9 4.75l-9 4.75l-9-4.75zM3 12.25L12 17l9-4.75M3 16.75l9 4.75l9-4.75',
  },
  weather: {
    size: STANDARD,
    lines:
      'M7 16.5H6.5a4.25 4.25 0 0 1-.6-8.46A6 6 0 0 1 17.3 7.8a4.4 4.4 0 0 1 .2 8.7H17M12.5 11.5l-2.5 4.5h4l-2.5 4.5',
  },
  headingArrow: {size: [13.75, 11], areas: 'M6.875 0L13.75 11L6.875 8.25L0 11z'},
  impact: {
    size: STANDARD,
    lines: 'M12 3l2 5l5-2l-2 5l5 2l-5 2',
  },

  // Signing in
  faceId: {
    size: STANDARD,
    lines:
      'M2 7.5V5a3 3 0 0 1 3-3h2.5M16.5 2H19a3 3 0 0 1 3 3v2.5M22 16.5V19a3 3 0 0 1-3 3h-2.5M7.5 22H5a3 3 0 0 1-3-3v-2.5M7.75 8.25v1.5M16.25 8.25v1.5M12.25 8v4.25a1 1 0 0 1-1 1h-.5M8.25 16a5.3 5.3 0 0 0 7.5 0',
  },
  touchId: {
    size: STANDARD,
    lines: 'M12 2',
  },
  biometrics: {size: STANDARD, lines: 'M12 2'},
} satisfies Record<string, Drawing>

export type IconName = keyof typeof drawings
