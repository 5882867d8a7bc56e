/*
 * Enters both survey views under one module path.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { SurveyInfoView } from "./SurveyInfoView"
import { SurveyView } from "./SurveyView"

export default enterViews("ui/module/survey", { SurveyView, SurveyInfoView })
