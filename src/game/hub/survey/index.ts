/*
 * Registers the survey classes under the names that `ISN` uses.
 */
import { SurveyControl, SurveyDataCache } from "./SurveyControl"

ISInclude.SurveyControl = SurveyControl
ISInclude.SurveyDataCache = SurveyDataCache
