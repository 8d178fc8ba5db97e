import {type Body, templateUrl} from '../pictures/vehiclePictures'
import type {Vehicle} from '../service/data'
import type {Renewal, Stats} from '../types'
import type {PersonName} from './people'
import {HOME, OFFICE} from './places'
import type {Habit} from './trips'

const DAY = 86_400_000

/** The image key that shows a photo instead of an emblem. */
export const PHOTO_KEY = 'photo-family-bus'

export type SeededVehicle = {
  owner: PersonName
  document: Omit<Vehicle, '_id' | 'primaryUser' | 'stats'>
  /** What the device reports besides the movement. */
  readings: Partial<Stats>
  /** A vehicle that has never reported a position has no trips either. */
  trips?: Habit & {isDriving?: boolean}
}

const emblem = (body: Body, backgroundColor: string, foregroundColor = '#ffffff') => ({
  templateUrl: templateUrl(body),
  foregroundColor,
  backgroundColor,
})

/** One vehicle of every kind that the application has to cope with. */
export function garage(now: number) {
  const iso = (daysAgo: number) => new Date(now - daysAgo * DAY).toISOString()
  const renewal = (name: string, daysAhead: number): Renewal => ({
    name,
    set_at: iso(120),
    event_at: iso(-daysAhead),
    active: true,
    lead_value: 2,
    lead_period: 'week',
    status: 'pending',
  })
  const fuel = (value: number): Partial<Stats> => ({
    fuelLevel: {value, lastUpdated: iso(0.01)},
    reportedPids: {value: ['fuelLevel', 'rpm', 'coolantTemperature']},
  })
  const battery = (status: Stats['battery']['status']): Partial<Stats> => ({
    battery: {status, lastUpdated: iso(0.02)},
  })

  return {
    commuter: {
      owner: 'morgan',
      document: {
        nickName: 'Blue Comet',
        model: {year: 2021, make: 'Honda', name: 'Civic'},
        vin: '2HGFC2F59MH500101',
        bodyType: 'Sedan',
        standardEngine: '2.0L I4 16V',
        licensePlate: {number: 'QV 4821', state: 'IL'},
        avatar: emblem('sedan', '#1f69f2'),
        userPhoto: {Key: 'emblem-blue-comet'},
        imei: {
          imei: '350457790100018',
          roadSide: {memberNumber: 'RS-204417'},
          subscription: {status: 'active'},
        },
        insurance: {
          company: 'Lakeshore Mutual',
          start: iso(200),
          expiration: iso(-165),
          policy_number: 'LM-5530-118',
          agent_name: 'Priya Nair',
          agent_phone: '+13125550177',
          insured_name: 'Morgan Reyes',
          reminder: renewal('insurance', 165),
        },
      },
      readings: {
        ...fuel(62),
        ...battery('normal'),
        mil: {qualifiedDtcList: [], lastUpdated: iso(1)},
      },
      trips: {
        intervalMs: 5000,
        isDriving: true,
        daysApart: 2,
        commute: {home: HOME, work: OFFICE},
      },
    },
    family: {
      owner: 'morgan',
      document: {
        nickName: 'Family Bus',
        model: {year: 2019, make: 'Toyota', name: 'Highlander'},
        vin: '5TDJZRFH8KS500202',
        avatar: emblem('suv', '#cf0a2c'),
        bodyType: 'SUV',
        standardEngine: '3.5L V6 24V',
        licensePlate: {number: 'FAM 77', state: 'IL'},
        userPhoto: {Key: PHOTO_KEY},
        imei: {imei: '350457790200024', subscription: {status: 'active'}},
        insurance: {
          company: 'Prairie Casualty',
          start: iso(360),
          expiration: iso(-5),
          reminder: renewal('insurance', 5),
        },
      },
      readings: {...fuel(5), ...battery('normal')},
      trips: {intervalMs: 15000, isDriving: true, daysApart: 4},
    },
    pickup: {
      owner: 'morgan',
      document: {
        model: {year: 2015, make: 'Ford', name: 'F-150'},
        vin: '1FTEW1EP5FF500303',
        avatar: emblem('truck', '#8a94a6'),
        bodyType: 'Pickup',
        imei: {imei: '350457790300030', subscription: {status: 'active'}},
        reminders: {
          '1a2b': renewal('License plates', 60),
          '3c4d': renewal('City sticker', 9),
          '5e6f': renewal('Emissions test', -4),
        },
      },
      readings: {
        ...fuel(0),
        ...battery('low'),
        mil: {
          qualifiedDtcList: [
            {code: 'P0420', name: ['Catalyst efficiency below threshold', 'Bank 1']},
            {code: 'P1A13'},
          ],
          lastUpdated: iso(2),
        },
        odometer: {computed: 0, manual: {needsUpdate: true, lastUpdated: iso(400)}},
      },
      trips: {intervalMs: 15000, daysApart: 5},
    },
    newcomer: {
      owner: 'morgan',
      document: {
        nickName: 'Never Moved',
        model: {year: 2023, make: 'Kia', name: 'Niro'},
        vin: 'KNDCT3LE3P5500404',
        avatar: emblem('suv', '#81b81a'),
        imei: {imei: '350457790400046', subscription: {status: 'active'}},
      },
      readings: {},
    },
    classic: {
      owner: 'morgan',
      document: {
        nickName: 'Sunday Driver',
        model: {year: 1994, make: 'Mazda', name: 'MX-5'},
        vin: 'JM1NA3531R0500505',
        licensePlate: {number: 'SUNNY'},
      },
      readings: {},
    },
    installing: {
      owner: 'morgan',
      document: {
        nickName: 'New Arrival',
        model: {year: 2022, make: 'Subaru', name: 'Outback'},
        vin: '4S4BTACC1N3500606',
        avatar: emblem('suv', '#805a96'),
        imei: {imei: '350457790600068', subscription: {status: 'newProcessing'}},
        deviceProvisioning: {_id: 'd0a1b2c3d4e5f60718293a4b', history: [], step: 'INITIAL'},
      },
      readings: {},
    },
    imported: {
      owner: 'morgan',
      document: {
        nickName: 'Grey Import',
        model: {year: 2008, make: 'Nissan', name: 'Stagea'},
        vin: 'WGNM35AAAAA500707',
        avatar: emblem('sedan', '#8a94a6'),
        vinNotDecodable: true,
        imei: '350457790700074',
      },
      readings: battery('critical'),
      trips: {intervalMs: 15000, daysApart: 9},
    },
    shared: {
      owner: 'lena',
      document: {
        nickName: "Lena's Wagon",
        model: {year: 2020, make: 'Volvo', name: 'V60'},
        vin: 'YV1102EK4L2500808',
        imei: {imei: '350457790800080', subscription: {status: 'active'}},
        avatar: emblem('suv', '#f5c518', '#1b2a41'),
        userPhoto: {Key: 'emblem-lenas-wagon'},
        insurance: {
          company: 'Harbour & Mill',
          start: iso(90),
          expiration: iso(-275),
          reminder: renewal('insurance', 275),
        },
      },
      readings: {...fuel(41), ...battery('normal')},
      trips: {intervalMs: 15000, daysApart: 5},
    },
    only: {
      owner: 'sam',
      document: {
        nickName: 'Rusty',
        model: {year: 2011, make: 'Chevrolet', name: 'Cruze'},
        vin: '1G1PC5SH4B7500909',
        avatar: emblem('sedan', '#ff951f'),
        imei: {imei: '350457790900096', subscription: {status: 'active'}},
      },
      readings: {...fuel(78), ...battery('normal')},
      trips: {intervalMs: 5000, daysApart: 6},
    },
  } satisfies Record<string, SeededVehicle>
}

export type VehicleName = keyof ReturnType<typeof garage>
