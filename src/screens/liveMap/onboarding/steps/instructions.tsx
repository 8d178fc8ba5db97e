/*
 * Holds the wording, pictures and order of the onboarding steps that the user works through by
 * hand, as data keyed by provisioning step. Each entry names its successor in `next` and, except
 * for the first, its predecessor in `back`, so the sequence lives in these links and not in the
 * order of the keys. The path forks at DRIVE: its button leads to WAITING15, while `later` leads
 * to DRIVE_PENDING, whose button then leads to WAITING15 too. The elements are created once, when
 * the module loads, so content that needs a hook has to be a component of its own.
 */
import type {ReactElement} from 'react'
import {StyleSheet, View} from 'react-native'

import {ActivationGradient} from '@/components/Gradient/ActivationGradient'
import {LearnMoreLink} from '@/components/Link/LearnMoreLink'
import {Text} from '@/components/Text/Text'
import {selectAddresses} from '@/state/runtimeConfig/selectors'
import {useSelector} from '@/state/useSelector'
import type {ProvisioningStep} from '@/state/vehicles/vehicleDocument'
import {fonts} from '@/themes/fontFamilies'

import {
  DeviceAndPort,
  DeviceAndTenMinutes,
  DeviceInParkedCar,
  DeviceOnTheRoad,
  DriversView,
  EngineButton,
} from './pictures'
import {InformationBox} from './Step'

/**
 * One screen of instructions. Entries leave out what does not apply to them: INITIAL has neither
 * `part` nor `back`, and DRIVE_PENDING has no `part`, as it is a detour from the third one.
 */
export interface Instruction {
  /**
   * Set by INITIAL alone.
   */
  background?: ReactElement
  picture: ReactElement
  /** The number of the step, out of three. */
  part?: 1 | 2 | 3
  title: string
  information: ReactElement
  /** The label of the button that leads to the next step. */
  button: string
  /**
   * This may be a step without an entry in `instructions`, as WAITING15 is. The record is partial,
   * so a lookup by step can give undefined.
   */
  next: ProvisioningStep
  /** Whether the user is driving or about to. */
  isDrive?: boolean
  /** Whether a press sends the request again while the service has not answered. */
  isImpatient?: boolean
  /** The step for a user who wants to do this later. */
  later?: ProvisioningStep
  /**
   * DRIVE_PENDING goes back to DRIVE, the step whose `later` leads to it.
   */
  back?: ProvisioningStep
}

/**
 * A component and not an inline element like the other texts, because it reads the web address
 * from the store with a hook, and hooks can run only during a render.
 */
function PreparationInformation() {
  // The link to the port page is built from this address. The other link below is a path without a
  // host, and LearnMoreLink gets it as it is.
  const {QUORVEL_WEB_URL} = useSelector(selectAddresses)
  return (
    <>
      <InformationBox>
        <Text style={styles.subtitle}>1. Turn off the vehicle</Text>
        <Text style={styles.subtitle}>2. Locate your OBD port</Text>
        <View style={styles.port}>
          <LearnMoreLink url={`${QUORVEL_WEB_URL}/find-my-obd-port#hidechrome`}>
            Whereʼs my OBD port
          </LearnMoreLink>
        </View>
      </InformationBox>
      <View>
        <Text style={styles.question}>Using an OBD extension cable or splitter?</Text>
        <Text style={styles.centred}>There are a few things to know</Text>
        <LearnMoreLink url="/en/articles/7170816-using-an-extension-or-splitter">
          Learn More ›
        </LearnMoreLink>
      </View>
    </>
  )
}

/**
 * Has to stand above `instructions`, whose elements read these styles while the module loads.
 * Below it, the constant would not be initialised yet and the import would throw.
 * PreparationInformation can stand above both, as it reads the styles only when it renders.
 */
const styles = StyleSheet.create({
  // As wide as the card. Without the z-index, a browser would draw it over the device.
  driversView: {position: 'absolute', zIndex: -1, top: 0, bottom: -10, left: -20, right: -20},
  subtitle: {fontFamily: fonts.helveticaNowBold, fontSize: 16},
  // Aligned with the text and not with the number of the step.
  port: {alignItems: 'flex-start', marginLeft: 14},
  text: {lineHeight: 20},
  centred: {textAlign: 'center'},
  question: {fontFamily: fonts.helveticaNowBold, fontSize: 15, textAlign: 'center'},
})

/** The steps that the user does himself until he drives. */
export const instructions: Partial<Record<ProvisioningStep, Instruction>> = {
  INITIAL: {
    background: <ActivationGradient />,
    picture: (
      <>
        <View style={styles.driversView}>
          <DriversView />
        </View>
        <DeviceAndTenMinutes />
      </>
    ),
    title: 'Install & Activate',
    information: (
      <InformationBox>
        <Text style={styles.text}>
          Installation is quick, and a 10-minute drive will be necessary to complete the activation
          and several essential calibration tasks.
        </Text>
      </InformationBox>
    ),
    button: 'Get Started',
    next: 'PREPARATION',
  },
  PREPARATION: {
    picture: <EngineButton />,
    part: 1,
    title: 'Vehicle Preparation',
    information: <PreparationInformation />,
    button: 'Okay, next step',
    next: 'INSTALLATION',
    back: 'INITIAL',
  },
  INSTALLATION: {
    picture: <DeviceAndPort />,
    part: 2,
    title: 'Installation',
    information: (
      <InformationBox>
        <Text style={styles.subtitle}>Plug in the Device</Text>
        <Text style={styles.text}>
          Don’t worry, it will only fit in one way. Just make sure to push it in completely.
        </Text>
        <Text style={styles.text}>
          During installation, you may see lights glow for a few seconds. That’s good news; the
          device is waking up!
        </Text>
      </InformationBox>
    ),
    button: 'Okay, I have installed Quorvel',
    next: 'DRIVE',
    back: 'PREPARATION',
  },
  DRIVE: {
    picture: <DeviceOnTheRoad />,
    part: 3,
    title: 'Just Drive!',
    information: (
      <InformationBox>
        <Text style={styles.text}>
          On the first drive, Quorvel will begin several essential calibration and provisioning
          tasks and then start sending data to our systems.
        </Text>
        <Text style={styles.text}>
          The process takes about 10-15 minutes and requires the vehicle to be driven.
        </Text>
      </InformationBox>
    ),
    button: "I've Started Driving",
    next: 'WAITING15',
    isDrive: true,
    later: 'DRIVE_PENDING',
    back: 'INSTALLATION',
  },
  DRIVE_PENDING: {
    picture: <DeviceInParkedCar />,
    title: 'Drive Pending',
    information: (
      <InformationBox>
        <Text style={styles.text}>
          Let us know when you begin driving and we will monitor the activation and calibration of
          your device.
        </Text>
      </InformationBox>
    ),
    button: "I've Started Driving",
    next: 'WAITING15',
    isDrive: true,
    isImpatient: true,
    back: 'DRIVE',
  },
}
