/*
 * Registers NoticeCotrol in ISInclude under the name of its class.
 */
import { NoticeCotrol } from "./NoticeCotrol"

ISInclude.NoticeCotrol = NoticeCotrol
