import Zorna.Kit
import Zorna.Tests

Door {
    to: ButtonType.MENU_FLEET
    title: "Galaxy"
}
