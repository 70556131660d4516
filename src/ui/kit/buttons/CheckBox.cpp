#include "ui/kit/buttons/CheckBox.h"

#include "moc_CheckBox.cpp"
