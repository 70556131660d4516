import QtQuick
import Zorna.Inputs
import Zorna.Kit
import Zorna.Motion
import Zorna.SignIn

SignUpForm {
    id: form

    email: email
    password: password
    passwordInfo: shake
    passwordRule: rule
    submitButton: submit

    CameraShake { id: shake }
    FormPage {
        headlineKey: "SignUp.Headline"
        // In a low window the button matters more than an explanation.
        explanationKey: isOnItsSide ? "" : "SignUp.Explanation"

        PlainInput {
            id: email
            width: parent.width
            labelKey: "SignInComponents.Email.Label"
            field.content: InputFieldBase.Email
            field.leadsOn: password.field.text === ""
        }
        PlainInput {
            id: password
            width: parent.width
            labelKey: "SignInComponents.Password.Label"
            field.content: InputFieldBase.Password
        }
        Label {
            id: rule
            width: parent.width
            textKey: "SignUp.PasswordInfo"
            color: form.isPasswordWeak ? Theme.hostileText : Theme.label
            font.pixelSize: Theme.detailSize
            transform: Translate { x: shake.offset.x; y: shake.offset.y }
            Accessible.role: form.isPasswordWeak ? Accessible.AlertMessage : Accessible.StaticText
            Accessible.name: form.isPasswordWeak ? refusal.text : text
            Label { id: refusal; visible: false; textKey: "General.InvalidPassword" }
        }
        SubmitButton { id: submit; textKey: "SignUp.Submit" }
    }
}
