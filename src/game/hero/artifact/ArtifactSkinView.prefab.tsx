/*
 * Sets up the shared `LookPage` layout for the artifact tab.
 */
import { LookPage } from "../../shared/looks/LookPage"

export default <LookPage from={150} sky="violet" use={["Carry", "Put away"]} low={40} canTry />
