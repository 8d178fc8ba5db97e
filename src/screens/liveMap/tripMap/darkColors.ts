import {TinyColor} from '@ctrl/tinycolor'

/** Whether a colour needs a light edge on dark ground. */
export const isHardToSeeOnDark = (color: string) => new TinyColor(color).getLuminance() < 0.05
