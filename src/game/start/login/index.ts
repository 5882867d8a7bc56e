/*
 * Registers LoginModel in ISInclude under the name of its class.
 */
import { LoginModel } from "./LoginModel"

ISInclude.LoginModel = LoginModel
