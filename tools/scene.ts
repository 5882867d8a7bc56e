/** The same as `npm run shot`. */
import "./shot"
