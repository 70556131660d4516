import QtQuick

Item { NoSuchType {} }
