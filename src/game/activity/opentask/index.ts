import { freePacks } from "../common/reds"
import { ActivityType } from "../framework/ActivityDefine"
import { countActivityRed } from "../framework/activityReds"

// One dot for all gifts that cost nothing.
countActivityRed(ActivityType.OpenTask, () => Math.min(freePacks(ActivityType.OpenTask), 1))
