/** The generated art of the sample game. Files in `assets` take precedence. */
import "./untilLogin"
import "./later"
