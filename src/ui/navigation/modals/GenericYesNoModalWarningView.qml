import Zorna.Kit
import Zorna.Navigation

// For what cannot be taken back.
GenericYesNoModalView {
    modalType: BaseModal.Warning
    yesRole: TextButton.Role.Destructive
}
