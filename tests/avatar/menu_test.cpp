#include <fstream>

#include "Paths.h"
#include "app/start/DefinitionFiles.h"
#include "avatar/AvatarSkeletonAsset.h"
#include "avatar/menu/AvatarDecoration.h"
#include "avatar/menu/AvatarDisplayCommand.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuCamera.h"
#include "avatar/menu/AvatarMenuController.h"
#include "avatar/menu/AvatarPortrait.h"
#include "avatar/menu/AvatarTurning.h"
#include "avatar/tools/AvatarTools.h"
#include "clubs/CountryClubDeepLinks.h"
#include "clubs/joining/CC_AutoJoinClubEntry.h"
#include "data/MediaProvider.h"
#include "engine/data/Text.h"
#include "engine/draw/Material.h"
#include "engine/draw/RenderTarget.h"
#include "engine/web/WebTransfer.h"
#include "menu/HomeTest.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/equipment/models/ClubAsset.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

namespace {
struct MenuFigure : Home {
  MenuFigure() {
    auto files = DefinitionFiles();
    std::erase_if(files, [](const DefinitionFile& file) {
      return !ContainsIgnoringCase(file.path, "avatar") && !file.path.starts_with("club");
    });
    Finish(AvatarTools::Download(std::move(files)));
    Begin(nullptr);
  }
  static AvatarMenuController* Figure() { return *AvatarManager::avatarController; }
  static std::string ShownClub() {
    const auto* club = Figure()->gameObject->FindInChildren<ClubAsset>();
    return club ? club->clubDef->id : "";
  }
  static void Save(const Picture& picture, const std::string& name) {
    const auto png = picture.EncodePng();
    std::ofstream(buildFolder / (name + ".png"), std::ios::binary)
        .write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size()));
  }
  void Pass(int frames) {
    while (frames-- > 0) world.Step(0.05);
  }
  void Finish(Routine routine) {
    const auto run = menu->StartRoutine(std::move(routine));
    RunUntil([&] { return run->HasEnded(); });
  }

  Player& player = *PlayerLogic::CurrentPlayer();
};
}  // namespace

TEST_F(MenuFigure, HoldsTheEquippedDriverAndIsDrawnOnlyAfterChanges) {
  Photograph("home-figure");
  ASSERT_TRUE(Figure() && (*AvatarDisplayCommand::instance)->IsShowing());
  RenderTarget& texture = *Figure()->camera->avatarCamera->target;
  const Picture before = texture.Read();
  EXPECT_EQ(before.Sample(0.5f, 0.35f).a, 1);
  EXPECT_EQ(before.Sample(0.1f, 0.35f).a, 0);
  EXPECT_FALSE(Figure()->camera->avatarCamera->IsEnabled());

  const std::string driver = ShownClub();
  std::string other;
  for (const auto& club : EquipmentDefRepository::FindAll<ClubDef>()) {
    if (club->clubClass == "Driver" && club->id != driver) other = club->id;
  }
  player.clubItems.insert(player.clubItems.begin(), {{.id = other, .isEquipped = true}});
  player.PlayerUpdate();
  RunUntil([&] { return ShownClub() == other; });
  Pass(2);
  EXPECT_NE(texture.Read(), before);
}

// The player switches to the other body, and back before its file has arrived.
TEST_F(MenuFigure, OfSeveralChangesTheNewestWins) {
  std::vector<bool> told;
  AvatarManager::OnAvatarLoaded->Add(menu, [&](bool isLoading) { told.push_back(isLoading); });
  const std::string url = MediaProvider::GetTabletMediaBundleUrl("avatars/male.bundle").substr(server.Http().size());
  const std::string body = url.substr(0, url.find('?'));
  server.Fault("kind=hold&operation=" + body);
  const auto passUntil = [&](const std::function<bool()>& condition) {
    for (int frame = 0; frame < 1000 && !condition(); ++frame) {
      WebTransfer::Work(0.02);
      world.Step(0.05);
    }
    ASSERT_TRUE(condition());
  };
  OptionsLogic::SetAvatarMale(true);
  passUntil([&] { return CallsOf(body) == 1; });
  ASSERT_TRUE(AvatarManager::IsInitializing());
  player.playerModel.skinToneCode = "skin_4";
  OptionsLogic::SetAvatarMale(false);
  AvatarManager::UpdateAvatarModel();  // as the editor does while there is no figure
  passUntil(AvatarManager::IsInitialized);
  server.Post(server.Http() + "/control/release", "");
  LetServerAnswer();
  Pass(5);
  EXPECT_EQ(told, (std::vector{true, true, false}));
  ASSERT_EQ(world.Root()->FindAllInChildren<AvatarSkeletonAsset>(GameObject::Search::All).size(), 1U);
  const MeshRenderer* face = Figure()->GetAvatarSkeleton()->GetWearable(WearableSlot::Head).at(0);
  EXPECT_EQ(face->materials[0]->ColorOf("_Color"), Color::FromRgb(0x8E5636));

  // Skin gets its own version of the decoration, and no material is added twice.
  const AvatarSkeletonAsset* figure = (*AvatarManager::instance)->Figure();
  const AvatarDecoration glow{New<Material>(), "glow", true, New<Material>(), {"skin"}};
  glow.filteredMaterial->name = "glow of skin";
  for (int i = 0; i < 2; ++i) glow.SetMaterial(figure, WearableSlot::Head);
  ASSERT_EQ(face->materials.size(), 2U);
  EXPECT_EQ(face->materials[1], glow.filteredMaterial);
  AvatarDecoration::RemoveMaterial(figure, "glow");
  EXPECT_EQ(face->materials.size(), 1U);
}

// Shows all camera positions in menu-views.png.
TEST_F(MenuFigure, TurnsAndIsSeenFromEveryCamera) {
  using enum AvatarCamera::CameraPosition;
  const Transform& rig = Figure()->GetAvatarSkeleton()->gameObject->transform;
  const float heading = rig.EulerAngles().y;
  Figure()->turning->Rotate(30);
  Figure()->turning->Rotate(30);
  EXPECT_NEAR(rig.EulerAngles().y, heading + 60, 0.01);
  Figure()->turning->ResetTransform();
  EXPECT_NEAR(rig.EulerAngles().y, heading, 0.01);

  const Transform& eye = Figure()->camera->avatarCamera->gameObject->transform;
  Figure()->camera->SetAvatarCamera(Figure()->camera->GetCameraProperty(Face), 2, false);
  const Vector3 near = eye.Position();
  Figure()->camera->SetAvatarCamera(Figure()->camera->GetCameraProperty(Full), 0.5f, false);
  const Vector3 halfway = eye.Position();
  Figure()->camera->SetAvatarCamera(Figure()->camera->GetCameraProperty(Full), 1, false);
  EXPECT_LT(glm::distance(halfway, (near + eye.Position()) / 2.0f), 0.001);

  constexpr int side = 300;
  Picture sheet(5 * side, 2 * side);
  for (const auto position : AllOf<AvatarCamera::CameraPosition>()) {
    const Picture view = Figure()->camera->GetTexture2DCopyForProfile(position, true).Resampled(side, side);
    EXPECT_GT(std::count_if(view.Data(), view.Data() + side * side, [](auto pixel) { return pixel >> 24; }),
              side * side / 20);
    for (int y = 0; y < side; ++y) {
      std::copy_n(view.Data() + y * side, side,
                  sheet.Data() + (int(position) / 5 * side + y) * 5 * side + int(position) % 5 * side);
    }
  }
  Save(sheet, "menu-views");
}

TEST_F(MenuFigure, BecomesTheProfilePictureOnlyWhenThatIsAccepted) {
  RunUntil([&] { return player.HasCustomImage(); });  // a player without a picture gets one at home
  const std::string old = player.imageUrl;
  server.NextReply("/images/user/avatar",
                   "<GoogleSafeSearchResponse><ImagePath>upload/a.png</ImagePath>"
                   "<Result>Rejected</Result></GoogleSafeSearchResponse>");
  Finish(AvatarPortrait::UploadAvatarProfile(true));
  EXPECT_EQ(player.imageUrl, old);

  const auto asking = menu->StartRoutine(AvatarPortrait::PromptToUploadPhoto(menu));
  Pass(10);
  auto* question = Find<ConfirmDialogCommand>();
  ASSERT_TRUE(question);
  question->result = ConfirmDialogAction::Confirm;
  question->Exit();
  RunUntil([&] { return asking->HasEnded(); });
  const Picture portrait = Picture::Decode(server.Get(player.imageUrl).body);
  ASSERT_EQ(portrait.Width(), 400);
  EXPECT_GT(portrait.Sample(0.5f, 0.5f).r, portrait.Sample(0.5f, 0.5f).b);  // reddish: a face
  EXPECT_EQ(Figure()->GetAnimationController()->GetCurrentState(), AvatarMenuController::State::Idle_Menu);
  Save(portrait, "portrait");
}

TEST_F(MenuFigure, IsHiddenWhenADeepLinkLeavesHomeAtOnce) {
  Begin(std::make_shared<CountryClubsDeepLink>());
  Await<CC_AutoJoinClubEntry>();
  Pass(20);
  EXPECT_FALSE((*AvatarDisplayCommand::instance)->IsShowing());
}
