#include "shell/platform/DeviceId.h"

#include <QString>

#if defined(Q_OS_ANDROID)
#include <QCoreApplication>
#include <QJniObject>
#elif defined(Q_OS_IOS)
#include <objc/message.h>
#include <objc/runtime.h>
#endif

namespace zorna {

std::string DeviceId() {
#if defined(Q_OS_ANDROID)
    const QJniObject app(QNativeInterface::QAndroidApplication::context());
    const QJniObject answers = app.callObjectMethod("getContentResolver", "()Landroid/content/ContentResolver;");
    const QJniObject question = QJniObject::fromString("android_id");
    return QJniObject::callStaticObjectMethod("android/provider/Settings$Secure", "getString",
        "(Landroid/content/ContentResolver;Ljava/lang/String;)Ljava/lang/String;", answers.object(), question.object())
        .toString()
        .toStdString();
#elif defined(Q_OS_IOS)
    const auto ask = [](id whom, const char* question) {
        return reinterpret_cast<id (*)(id, SEL)>(objc_msgSend)(whom, sel_registerName(question));
    };
    const id device = ask(reinterpret_cast<id>(objc_getClass("UIDevice")), "currentDevice");
    const id name = ask(ask(device, "identifierForVendor"), "UUIDString");
    return QString::fromNSString(reinterpret_cast<const NSString*>(name)).toStdString();
#else
    return {};
#endif
}

}  // namespace zorna
