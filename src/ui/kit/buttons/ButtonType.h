#pragma once

#include <QObject>
#include <QQmlEngine>

namespace zorna {

/// What a button announces when it is pressed. Numbers are part of stored looks; 0 announces nothing.
namespace ButtonTypes {
Q_NAMESPACE
QML_NAMED_ELEMENT(ButtonType)

// An int by this name, as Qt 6.11 crashes when it compiles looks with a type of another one.
enum ButtonType : int {
    ANY_NONOTIFY = 0,
    ANY_NOTIFY = 1,
    BACK = 100,
    MENU_HOME = 1000,
    MENU_RESOURCES,
    MENU_FACILITIES,
    MENU_RESEARCH,
    MENU_MORE,
    MENU_LIFEFORMS,
    MENU_LF_RESEARCH,
    MENU_SHIPYARD,
    MENU_DEFENSE,
    MENU_FLEET,
    MENU_GALAXY,
    MENU_ALLIANCE,
    MENU_SHOP,
    MENU_MERCHANT,
    MENU_REWARDS,
    MENU_CHAT,
    RES_METAL = 1100,
    RES_CRYSTAL = 1101,
    RES_DEUTERIUM = 1103,
    RES_ENERGY,
    RES_DM,
    RES_POPULATION,
    RES_FOOD,
    SIDE_GENERAL = 1200,
    SIDE_INVENTORY,
    SIDE_TECHNOLOGY,
    SIDE_SETTINGS,
    SIDE_SUPPORT,
    SIDE_LOBBY,
    SIDE_OFFICERS,
    CS_COMMANDER = 1300,
    CS_ADMIRAL,
    CS_ENGINEER,
    CS_GEOLOGIST,
    CS_TECHNOCRAT,
    CS_ALL,
    GH_UNDER_ATTACK = 1400,
    GH_ATTACK_BLOCK,
    GH_LEFTMENU,
    GH_PLAYER_NAME,
    GH_MESSAGES,
    GH_HIGHSCORE,
    GH_BACK,
    GH_HOME,
    None = 2000,
};
Q_ENUM_NS(ButtonType)

}  // namespace ButtonTypes
using ButtonType = ButtonTypes::ButtonType;

/// A standard button was pressed. Every panel that is up hears it.
struct SimpleButtonPressed {
    ButtonType ButtonTypePressed = ButtonType::ANY_NONOTIFY;
    /// Set when a panel has stepped back for this press, so that no other one does.
    mutable bool IsBackTaken = false;
};

}  // namespace zorna
