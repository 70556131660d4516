import Zorna.Kit
import Zorna.Tests

Door {
    to: ButtonType.MENU_GALAXY
    title: "Fleet"
}
