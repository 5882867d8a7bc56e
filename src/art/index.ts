/** The sample game's art, painted by rule where no file exists. Real art wins by being there. */
import "./untilLogin"
import "./later"
