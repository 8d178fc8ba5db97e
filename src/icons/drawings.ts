import {circle, roundedBox, star} from './outlines'

export interface Drawing {
  /** The intended width and height, in points. */
  size: readonly [number, number]
  lines?: string
  /** In points at the intended size; 2 unless the drawing is an illustration. */
  lineWidth?: number
  /** Filled areas. A shape inside another one is a hole. */
  areas?: string
}

const STANDARD = [24, 24] as const

/** The corners of a viewfinder. */
const FRAME =
  'M2 7.5V5a3 3 0 0 1 3-3h2.5M16.5 2H19a3 3 0 0 1 3 3v2.5M22 16.5V19a3 3 0 0 1-3 3h-2.5M7.5 22H5a3 3 0 0 1-3-3v-2.5'

const VEHICLE_PIN =
  'M20 63.9A33 33 0 1 1 48 63.9C43 66.2 40.5 69.5 37.5 74.5a4.05 4.05 0 0 1-7 0C27.5 69.5 25 66.2 20 63.9z'

const carFront = (x: number, y: number) =>
  [
    `M${x + 2} ${y + 6}l1.5-4.6a2 2 0 0 1 1.9-1.4h7.2a2 2 0 0 1 1.9 1.4l1.5 4.6`,
    roundedBox(x, y + 6, 18, 6.5),
    `M${x + 3} ${y + 12.5}v2M${x + 15} ${y + 12.5}v2`,
    `M${x + 4} ${y + 9.25}h.5M${x + 13.5} ${y + 9.25}h.5`,
  ].join('')

/** All icons share one style: lines with round ends and corners, on whole points where they are straight. Only
 * icons smaller than 16 points and logos have solid areas. */
export const drawings = {
  // Controls
  close: {size: STANDARD, lines: 'M6 6l12 12M18 6L6 18'},
  plus: {size: STANDARD, lines: 'M12 5v14M5 12h14'},
  minus: {size: STANDARD, lines: 'M5 12h14'},
  tick: {size: [12, 12], lines: 'M1.75 6.5l3 3l5.5-7'},
  disclosure: {size: [7.5, 12.58], lines: 'M1.25 1.25l5 5.04l-5 5.04'},
  back: {size: STANDARD, lines: 'M15 5l-7 7l7 7'},
  chevronDown: {size: STANDARD, lines: 'M5 9l7 7l7-7'},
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
  /** Marks links that leave the application. */
  outside: {
    size: STANDARD,
    lines: 'M11 5H6a2 2 0 0 0-2 2v11a2 2 0 0 0 2 2h11a2 2 0 0 0 2-2v-5M14.5 4H20v5.5M20 4l-9 9',
  },
  copy: {
    size: STANDARD,
    lines: `${roundedBox(9, 9, 12, 12)}M5 15a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2`,
  },
  pencil: {
    size: STANDARD,
    lines: 'M4 20l.8-4L16.3 4.5a2 2 0 0 1 2.8 0l.4.4a2 2 0 0 1 0 2.8L8 19.2zM14 7l3 3',
  },
  camera: {
    size: STANDARD,
    lines: `M4.5 7h3L9 4h6l1.5 3h3a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2h-15a2 2 0 0 1-2-2V9a2 2 0 0 1 2-2z${circle(12, 13, 3.75)}`,
  },
  barcode: {
    size: STANDARD,
    lines: `${FRAME}M7 8v8M10.3 8v8M13.7 8v8M17 8v8`,
  },
  keyboard: {
    size: [20, 13],
    lines: `${roundedBox(1, 1, 18, 11)}M4.5 4.5h.01M8.2 4.5h.01M11.8 4.5h.01M15.5 4.5h.01M6.5 8.5h7`,
  },
  flipCamera: {
    size: STANDARD,
    lines:
      'M4 10a8.25 8.25 0 0 1 15-2.5M20 3.5v4.5h-4.5M20 14a8.25 8.25 0 0 1-15 2.5M4 20.5V16h4.5',
  },
  photo: {
    size: STANDARD,
    lines: `${roundedBox(3, 4, 18, 16)}${circle(8.5, 9.5, 1.5)}M3.5 18l5-4.5l3.5 3l4-4.5l4.5 4.5`,
  },
  chat: {
    size: STANDARD,
    lines:
      'M5 4h14a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2h-7l-5 4v-4H5a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2zM8 10.5h.01M12 10.5h.01M16 10.5h.01',
  },
  clock: {size: STANDARD, lines: `${circle(12, 12, 9)}M12 7v5l3.5 2`},
  geoZone: {
    size: STANDARD,
    lines:
      'M12 16c-3.2-3.6-4.8-6.2-4.8-8.4a4.8 4.8 0 0 1 9.6 0c0 2.2-1.6 4.8-4.8 8.4zM12 7.6v.01M6.5 14.2c-2.4.7-4 1.8-4 3.1C2.5 19.5 6.8 21 12 21s9.5-1.5 9.5-3.7c0-1.3-1.6-2.4-4-3.1',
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

  // The user and the application itself
  person: {size: STANDARD, lines: `${circle(12, 8, 4)}M4.5 20.5a7.5 7.5 0 0 1 15 0`},
  heart: {
    size: STANDARD,
    lines: 'M12 20C6 16 3 12.6 3 8.9A4.9 4.9 0 0 1 12 6.3a4.9 4.9 0 0 1 9 2.6c0 3.7-3 7.1-9 11.1z',
  },
  book: {
    size: STANDARD,
    lines:
      'M12 6.5C10.5 5 8.5 4.5 3 4.5V18c5.5 0 7.5.5 9 2c1.5-1.5 3.5-2 9-2V4.5c-5.5 0-7.5.5-9 2zM12 6.5V20',
  },
  paymentCard: {size: STANDARD, lines: `${roundedBox(2, 5, 20, 14)}M2 10h20M6 15h4`},
  ruler: {
    size: STANDARD,
    lines: `${roundedBox(2, 7, 20, 10)}M6 7v4M10 7v5.5M14 7v4M18 7v5.5`,
  },
  appearance: {
    size: STANDARD,
    lines: circle(12, 12, 9),
    areas: 'M12 3a9 9 0 0 1 0 18z',
  },
  star: {size: STANDARD, lines: star(12, 12.5, [9.5, 4.25], 5)},
  shield: {
    size: STANDARD,
    lines: 'M12 3l8 3v5.5c0 4.5-3 8-8 9.5c-5-1.5-8-5-8-9.5V6zM8.5 12l2.5 2.5l4.5-5',
  },
  document: {
    size: STANDARD,
    lines: 'M14 3H7a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2h10a2 2 0 0 0 2-2V8zM14 3v5h5M9 12.5h6M9 16.5h6',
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
  signal: {size: STANDARD, lines: 'M4 17.5V20M9.3 13.5V20M14.7 9V20M20 4V20'},
  leaf: {
    size: STANDARD,
    lines: 'M4 20.5c1-5.5 4.5-9 9.5-11M7 16.5C3.5 9 9 4 20 4c.5 9.5-4.5 15.5-13 12.5z',
  },
  road: {size: STANDARD, lines: 'M8 3L3 21M16 3l5 18M12 4v2.5M12 10.5v3M12 17.5V20.5'},
  care: {
    size: STANDARD,
    lines:
      'M16.5 10.3L13.7 7.5L17.3 3.9A5.5 5.5 0 0 0 10.2 11.3L4 17.4a1.8 1.8 0 0 0 2.6 2.6L12.7 13.9A5.5 5.5 0 0 0 20.1 6.7z',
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
  late: {
    size: [2, 12],
    areas: 'M0 1a1 1 0 0 1 2 0v6a1 1 0 0 1-2 0zM0 11a1 1 0 1 1 2 0a1 1 0 1 1-2 0z',
  },
  headingArrow: {size: [13.75, 11], areas: 'M6.875 0L13.75 11L6.875 8.25L0 11z'},
  speedometer: {
    size: STANDARD,
    lines: `M4.9 18.5a9.5 9.5 0 1 1 14.2 0M12.7 11.7l3.8-4.2${circle(12, 12.5, 1)}`,
  },

  // What happened on a trip
  idling: {
    size: STANDARD,
    lines:
      'M6 3h12M6 21h12M7.5 3v3.2c0 2.8 4.5 3.6 4.5 5.8s-4.5 3-4.5 5.8V21M16.5 3v3.2c0 2.8-4.5 3.6-4.5 5.8s4.5 3 4.5 5.8V21',
  },
  rapidAcceleration: {size: STANDARD, lines: 'M6 12l6-6l6 6M6 19l6-6l6 6'},
  hardBraking: {
    size: STANDARD,
    lines: `${circle(12, 12, 6)}M12 9.2v2.8M12 14.8v.01M4.5 5.5a10 10 0 0 0 0 13M19.5 5.5a10 10 0 0 1 0 13`,
  },
  impact: {size: STANDARD, lines: star(12, 12, [9.5, 5], 8)},

  // The state of a device, in a badge
  notFound: {
    size: [5.5, 11],
    lines: 'M1 3.2a1.8 1.8 0 1 1 2.7 1.6c-.6.3-.9.8-.9 1.5v.2M2.8 9.6v.01',
  },
  problem: {size: [9.5, 9.5], lines: 'M1.5 1.5L8 8M8 1.5L1.5 8'},

  // The marker of the vehicle that the map follows
  vehiclePin: {size: [68, 79], areas: VEHICLE_PIN},
  vehiclePinOutline: {size: [68, 79], lines: VEHICLE_PIN},

  // Signing in
  faceId: {
    size: STANDARD,
    lines: `${FRAME}M7.75 8.25v1.5M16.25 8.25v1.5M12.25 8v4.25a1 1 0 0 1-1 1h-.5M8.25 16a5.3 5.3 0 0 0 7.5 0`,
  },
  touchId: {
    size: [24, 25],
    lines: [
      'M5.2 4.8a11.5 11.5 0 0 1 13.6 0',
      'M3.8 18c.5-1.4.7-2.9.7-4.5a7.5 7.5 0 0 1 15 0v1.2c0 1.5-.1 2.9-.4 4.3',
      'M7.3 21.8c.8-2.4 1.2-4.9 1.2-7.5v-.8a3.5 3.5 0 0 1 7 0v1.2c0 2.7-.4 5.4-1.2 8',
      'M12 13.5v1.2c0 3-.4 5.9-1.3 8.7',
    ].join(''),
  },
  biometrics: {
    size: STANDARD,
    lines: `${FRAME}M5.5 12c1.6-2.8 3.8-4.2 6.5-4.2s4.9 1.4 6.5 4.2c-1.6 2.8-3.8 4.2-6.5 4.2S7.1 14.8 5.5 12z${circle(12, 12, 1)}`,
  },
  passwordEmail: {
    size: [135.81, 117.96],
    lineWidth: 4,
    lines: `${roundedBox(42, 26, 90, 66, 8)}M46 33l35.5 27.5a9 9 0 0 0 11 0L128 33M14 42h14M3 59h25M18 76h10`,
  },
  passwordSet: {
    size: [100, 100],
    lineWidth: 4,
    lines: `${roundedBox(18, 42, 64, 48, 8)}M32 42V28a18 18 0 0 1 36 0v14M37 66l9 9l17-18`,
  },
} satisfies Record<string, Drawing>

export type IconName = keyof typeof drawings
