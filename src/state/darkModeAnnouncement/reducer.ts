import {createSlice, type SliceReducer} from '../requests/createSlice'

const nothingAnnounced = {}

/** Kept empty for the next announcement: phones hold what the first one stored under this name. */
export const darkModeAnnouncementReducer: SliceReducer<object> = createSlice({
  initialState: nothingAnnounced,
})

export const darkModeAnnouncementMigrations = {0: () => nothingAnnounced}
