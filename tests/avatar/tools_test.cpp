#include "avatar/AvatarSkeletonAsset.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuController.h"
#include "avatar/tools/AvatarTools.h"
#include "avatar/tools/AvatarViewPanel.h"
#include "avatar/tools/AvatarViewerController.h"
#include "avatar/tools/AvatarWearableController.h"
#include "debug/FrameCaptureTemporal.h"
#include "engine/data/Text.h"
#include "engine/draw/Graphics.h"
#include "engine/files/UserFiles.h"
#include "engine/object/Scenes.h"
#include "net/OnlineTest.h"
#include "options/language/CountrySelectionPanel.h"

namespace {
struct FigureTools : OnlineTest {
  FigureTools() { AvatarTools::RegisterScenes(); }
  template <class T>
  T* Find() {
    return world.Root()->FindInChildren<T>();
  }
  void Click(const std::string& name) {
    GameObject* object = world.Root()->FindByName(name);
    object->Find<Button>()->onClick.Raise(object);
  }
  void Choose(const std::string& subject, const std::string& text) {
    Click("Button_" + subject);
    world.Step();
    world.Root()
        ->FindByName("Selector_" + subject)
        ->Find<CountrySelectionPanel>()
        ->onSelection.Raise("Selector_" + subject, text, true);
  }
  static std::vector<std::string> FilesIn(const std::filesystem::path& folder) {
    std::vector<std::string> names;
    for (const auto& entry : std::filesystem::directory_iterator(folder)) names.push_back(entry.path().filename());
    std::ranges::sort(names);
    return names;
  }

  Graphics graphics{{"", 160, 90, true}};
};
}  // namespace

TEST_F(FigureTools, TheViewerBuildsWhatWasChosenAndRecordsIt) {
  Scenes::LoadNow("AvatarViewer");
  world.Step();
  RunUntil([&] { return *AvatarCustomizationConfig::instance && !Find<LoadServerAssetsCommand>(); });

  Choose("Gender", "FemaleAvatar");
  Choose("Set", "Harbour");
  Choose("Hand", "left");
  Choose("Play", "Downswing_Flop");
  Click("Button_Refresh");
  const GameObject* loader = world.Root()->FindByName("loader");
  RunUntil([&] { return !loader->IsActive(); });
  AvatarMenuController* figure = *AvatarManager::avatarController;
  EXPECT_EQ(Find<AvatarViewPanel>()->avatarViewData.GetWearableConfig(WearableSlot::Torso), "zori_shirt_harbour");
  EXPECT_TRUE(figure->gameObject->FindByName("glove_right")->IsActiveInTree());
  EXPECT_EQ(figure->GetAnimationController()->GetCurrentState(), AvatarMenuController::State::Downswing_Flop);

  Click("Button_Record");
  for (int i = 0; i < 2; ++i) world.Step(0.3);
  EXPECT_DOUBLE_EQ(Clock::DeltaTime(), 1 / 60.0);
  Click("Button_Record");
  world.Step(0.3);
  EXPECT_DOUBLE_EQ(Clock::DeltaTime(), 0.3);
  EXPECT_EQ(FilesIn(Find<FrameCaptureTemporal>()->Folder()), (std::vector<std::string>{"000000.png", "000001.png"}));
}

TEST_F(FigureTools, EachWearableGetsAnIconInsideTheFolder) {
  const std::string config = server.Get(server.Http() + "/tablet/avatarAssetConfig.xml").body;
  server.NextReply("/tablet/avatarAssetConfig.xml", ReplaceAll(config, "vovi_hat_visor", "../vovi_hat_visor"));
  auto* tool = Scenes::LoadNow("WearableIcons")->FindInChildren<AvatarWearableController>();
  tool->rendersAndQuits = false;
  tool->ignoreDefaultItems = false;
  tool->itemIdFilter = "vovi_hat_visor,vovi_hat_cap_sky,vovi_hat_straw,vovi_hat_plain,zori_shirt_plain";
  tool->pathname = UserFiles::Folder() / "pictures" / "icons";
  RunUntil([&] { return tool->IsReadyToRender(); });
  tool->RenderAll();
  EXPECT_EQ(FilesIn(tool->pathname.parent_path()), std::vector<std::string>{"icons"});
  EXPECT_EQ(FilesIn(tool->pathname),
            (std::vector<std::string>{"vovi_hat_cap_sky.png", "vovi_hat_straw.png", "zori_shirt_plain_f.png"}));

  // The shirt is red, and no arm shows beside it.
  const Picture shirt = Picture::Decode(UserFiles::Read("pictures/icons/zori_shirt_plain_f.png").value());
  EXPECT_GT(shirt.Sample(0.5f, 0.6f).r, 2 * shirt.Sample(0.5f, 0.6f).g);
  for (int x = 0; x < 50; ++x) EXPECT_EQ(shirt.At(x, 200).a + shirt.At(255 - x, 200).a, 0);
}
