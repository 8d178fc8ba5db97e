import type {ComponentType} from 'react'

import {BadgeExhibit} from './exhibits/BadgeExhibit'
import {ButtonExhibit} from './exhibits/ButtonExhibit'
import {CardExhibit} from './exhibits/CardExhibit'
import {ChoiceExhibit} from './exhibits/ChoiceExhibit'
import {DateExhibit} from './exhibits/DateExhibit'
import {DeviceExhibit} from './exhibits/DeviceExhibit'
import {DialogExhibit} from './exhibits/DialogExhibit'
import {FormExhibit} from './exhibits/FormExhibit'
import {IconExhibit} from './exhibits/IconExhibit'
import {InputExhibit} from './exhibits/InputExhibit'
import {ListExhibit} from './exhibits/ListExhibit'
import {LoadingExhibit} from './exhibits/LoadingExhibit'
import {MapExhibit} from './exhibits/MapExhibit'
import {MarkExhibit} from './exhibits/MarkExhibit'
import {MotionExhibit} from './exhibits/MotionExhibit'
import {PagerExhibit} from './exhibits/PagerExhibit'
import {PictureExhibit} from './exhibits/PictureExhibit'
import {ScreenExhibit} from './exhibits/ScreenExhibit'
import {SearchExhibit} from './exhibits/SearchExhibit'
import {ServerDataExhibit} from './exhibits/ServerDataExhibit'
import {SheetExhibit} from './exhibits/SheetExhibit'
import {SliderExhibit} from './exhibits/SliderExhibit'
import {SortExhibit} from './exhibits/SortExhibit'
import {TabExhibit} from './exhibits/TabExhibit'
import {TableExhibit} from './exhibits/TableExhibit'
import {TextExhibit} from './exhibits/TextExhibit'

/** What the gallery shows, by title, from the top. */
export const exhibits: Record<string, ComponentType> = {
  Text: TextExhibit,
  Icons: IconExhibit,
  Pictures: PictureExhibit,
  'The device': DeviceExhibit,
  Buttons: ButtonExhibit,
  Tables: TableExhibit,
  Search: SearchExhibit,
  Inputs: InputExhibit,
  Choices: ChoiceExhibit,
  Dates: DateExhibit,
  Sliders: SliderExhibit,
  Dialogs: DialogExhibit,
  Forms: FormExhibit,
  Lists: ListExhibit,
  'Sorted lists': SortExhibit,
  Tabs: TabExhibit,
  Badges: BadgeExhibit,
  Marks: MarkExhibit,
  Cards: CardExhibit,
  Loading: LoadingExhibit,
  'Server data': ServerDataExhibit,
  Motion: MotionExhibit,
}

/** Exhibits that need the whole screen, by the name that opens them. */
export const fullScreenExhibits: Record<string, ComponentType> = {
  Map: MapExhibit,
  Screen: ScreenExhibit,
  Sheet: SheetExhibit,
  Pager: PagerExhibit,
}
