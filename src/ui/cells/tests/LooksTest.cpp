#include "core/images/IImageController.h"
#include "core/localization/WordTables.h"
#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {
namespace {

struct NoImages final : IImageController {
    Observable<TextureResult> FetchRemoteTexture(std::string, RemoteImageDataDomain, std::string) override {
        return Subject<TextureResult>();
    }
    Observable<RemoteImageResult> FetchRemote(const RemoteImageData&) override { return Subject<RemoteImageResult>(); }
    Subscription BringToDevice(std::vector<RemoteImageData>) override { return {}; }
    SharedTexture FindInMemory(const RemoteImageData&) override { return nullptr; }
};

/// The texts are tried on the smallest phone, with letters 30 % larger.
TEST_F(KitTest, NoTextOfACellIsCutInAnyLanguage) {
    const ManualClock time;
    const FrameLoop frames;
    NoImages images;
    Services.BindInstance<IImageController>(images);
    for (int look = 0; look < 2 * static_cast<int>(WordTables::Languages().size()); ++look) {
        const std::string language = WordTables::Languages().at(static_cast<std::size_t>(look / 2));
        WordTables::SelectLanguage(language);
        const QQuickItem& page =
            Show("Loader { width: 320; height: 2400; source: 'file://" ZORNA_LOOKS "/" +
                 QByteArray(look % 2 == 0 ? "Cells" : "Offers") +
                 ".qml'\n"
                 "Component.onCompleted: Theme.textScale = 1.3 }");
        const auto labels = page.findChildren<LocalizedTextField*>();
        EXPECT_GT(labels.size(), 40);
        for (const auto* label : labels) {
            const bool isInside = !label->truncated() && label->contentWidth() < label->width() + 1 &&
                                  label->mapRectToScene(label->boundingRect()).right() <= 320;
            EXPECT_TRUE(isInside || !label->isVisible() || label->text().isEmpty())
                << language << ": " << label->Text();
        }
        delete &page;
    }
}

TEST_F(KitTest, EverythingOfAListIsDrawn) {
    const ManualClock time;
    const FrameLoop frames;
    const QQuickItem& page = Show("Loader { width: 320; height: 2400; source: 'file://" ZORNA_LOOKS "/Lists.qml' }");
    EXPECT_GT(page.findChildren<LocalizedTextField*>().size(), 10);
}

}  // namespace
}  // namespace zorna
