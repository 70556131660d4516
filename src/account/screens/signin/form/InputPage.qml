import Zorna.Inputs

// The look of a form that asks for one thing. What else can be done stands below its button.
FormPage {
    property alias input: input
    property alias field: input.field
    property alias labelKey: input.labelKey
    property alias submitButton: submit
    property alias submitKey: submit.textKey

    PlainInput { id: input; width: parent.width }
    SubmitButton { id: submit }
}
