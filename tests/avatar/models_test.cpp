#include <regex>
#include <set>

#include "avatar/AvatarLogic.h"
#include "avatar/FigureTest.h"
#include "avatar/model/AvatarAnimationController.h"
#include "engine/animation/SkinnedMesh.h"
#include "engine/draw/Material.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/Texture.h"
#include "play/world/FlagAssetConfig.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/models/ClubAsset.h"

namespace {
struct Models : FigureTest {
  static Color ColorOf(const AvatarSkeletonAsset& avatar, WearableSlot slot, std::string_view part) {
    for (const MeshRenderer* renderer : avatar.GetWearable(slot)) {
      if (renderer->gameObject->name == part) return renderer->materials.front()->ColorOf("_Color");
    }
    return colors::None;
  }

  Player& player = woman;
};
}  // namespace

TEST_F(Models, AnAvatarWearsWhatItsPlayerChose) {
  const auto command = Load({PlayerAvatarAsset::For(player)});
  AvatarSkeletonAsset& avatar = *command->skeletonAvatarAssets.at(0);
  EXPECT_EQ(avatar.GetWearable(WearableSlot::Head).front()->materials.front()->TextureOf("_MainTex")->name, "skin");
  EXPECT_EQ(ColorOf(avatar, WearableSlot::Torso, "Arms"), Color::FromRgb(0x8E5636));
  EXPECT_EQ(ColorOf(avatar, WearableSlot::Head, "Face"), Color::FromRgb(0x8E5636));
  EXPECT_EQ(ColorOf(avatar, WearableSlot::Head, "Brows"), Color::FromRgb(0xD4B572));
  EXPECT_EQ(avatar.GetWearable(WearableSlot::Hair).front()->gameObject->Find<SkinnedMesh>()->Bones().front(),
            avatar.rootBone);

  avatar.ShowGloves(true, false);
  const auto shows = [&](const char* name) { return avatar.gameObject->FindByName(name)->IsActiveInTree(); };
  EXPECT_TRUE(shows("glove_left") && shows("hand_r_mesh") && !shows("glove_right") && !shows("hand_l_mesh"));

  // A hat takes the place of the hair, and its owner can take it off again.
  const auto asset = std::make_shared<PlayerAvatarAsset>(PlayerAvatarAsset::For(player));
  player.playerEquippedGear.headwearAssetId = "zori_hat_cap";
  asset->UpdateWearables(player);
  const auto changed = LoadAvatarCommand::Create(nullptr, {asset}, false, true);
  Finish(changed);
  EXPECT_TRUE(changed->FindSkeletonAsset(asset)->GetWearable(WearableSlot::Hair).empty());
  player.playerEquippedGear.headwearAssetId = "";
  asset->UpdateWearables(player);
  const Ref<AvatarSkeletonAsset> before(changed->FindSkeletonAsset(asset));
  const auto again = changed->StartRoutine(changed->Reload());
  RunUntil([&] { return again->HasEnded(); });
  world.Step();
  EXPECT_FALSE(before);
  EXPECT_TRUE(changed->FindSkeletonAsset(asset)->GetWearable(WearableSlot::Hat).empty());
  EXPECT_FALSE(changed->FindSkeletonAsset(asset)->GetWearable(WearableSlot::Hair).empty());
}

TEST_F(Models, WearablesCanBeCombinedIntoOneMesh) {
  const auto command = Load({PlayerAvatarAsset::For(player)});
  AvatarSkeletonAsset& avatar = *command->skeletonAvatarAssets.at(0);
  std::size_t corners = 0;
  for (const SkinnedMesh* mesh : avatar.skinnedWearableRoot->FindAllInChildren<SkinnedMesh>()) {
    corners += mesh->gameObject->Find<MeshRenderer>()->mesh->Data().positions.size();
  }
  avatar.CombineSkinnedWearables();
  world.Step();
  const auto renderers = avatar.skinnedWearableRoot->FindAllInChildren<MeshRenderer>();
  ASSERT_EQ(renderers.size(), 1U);
  const MeshData& data = renderers[0]->mesh->Data();
  EXPECT_EQ(data.positions.size(), corners);
  EXPECT_EQ(renderers[0]->gameObject->Find<SkinnedMesh>()->skin->holds.size(), corners);
  avatar.DestroyCombinedWearableMesh();
  EXPECT_TRUE(avatar.skinnedWearableRoot->FindAllInChildren<MeshRenderer>().empty());
}

// Shows every face, hair and piece of apparel in wardrobe.png, and close-ups in faces.png.
TEST_F(Models, EverythingCanBeWorn) {
  using enum WearableSlot;
  std::vector<PlayerAvatarAsset> assets;
  for (const char* body : {"MaleAvatar", "FemaleAvatar"}) {
    for (std::size_t i = 0; i < 7; ++i) {
      PlayerAvatarAsset& asset = assets.emplace_back(AvatarLogic::FindAvatarAssetDef(body));
      for (const WearableSlot slot : {Skin, Head, Hair, Torso, Pants, Feet, Hat, HairColor, Gloves}) {
        const auto ids = AvatarLogic::GetWearableStringList(slot, body);
        const std::size_t index = slot == Hat ? std::max<std::size_t>(i, 3) - 3 : i + (slot == HairColor);
        asset.wearableItems.push_back(*AvatarLogic::GetWearable(ids[index % ids.size()], *asset.avatarAssetDef));
      }
    }
  }
  const auto rigs = Load(assets)->skeletonAvatarAssets;
  for (const auto& rig : rigs) {
    for (const WearableSlot slot : {Head, Torso, Pants, Feet}) EXPECT_FALSE(rig->GetWearable(slot).empty());
    EXPECT_NE(rig->GetWearable(Hair).empty(), rig->GetWearable(Hat).empty());
    rig->ShowGloves(true, false);
    rig->gameObject->SetActive(false);
  }
  for (const bool isNear : {false, true}) {
    PictureSheet sheet(270, isNear ? 330 : 520, 7, 2);
    for (std::size_t i = 0; i < rigs.size(); ++i) {
      using State = AvatarAnimationController::State;
      rigs[i]->gameObject->SetActive(true);
      rigs[i]->avatarController->Play(isNear ? State::headPose01 : State(int(State::f_pose01) + int(i % 7)), 0);
      const Vector3 head = rigs[i]->headJoint->transform.Position() + Vector3(0, 0.1f, 0);
      if (isNear) {
        sheet.Aim(head + Vector3(2, 0.3f, 5), head, 18);
      } else {
        sheet.Aim({3, 4, 17}, {0, 3.1f, 0}, 23);
      }
      sheet.Add();
      rigs[i]->gameObject->SetActive(false);
    }
    sheet.Save(isNear ? "faces" : "wardrobe");
  }
}

// Shows the heads of all clubs, a flag and a ball in things.png.
TEST_F(Models, ClubsFlagAndBallCanBeSeen) {
  const auto golfer = MakeGolfer(man);
  PictureSheet sheet(260, 260, 6, 4);
  golfer->GetAnimationController()->SetSwingType(AvatarSwingType::FullFar, true);
  const auto* flag = FlagAssetConfig::Instance().FindById("Larkwater");
  const AssetRef ball = AssetBundleRef("ball", "Ball");
  const auto things = LoadAssetsCommand::Create(nullptr);
  things->Add(flag->flag);
  things->Add(flag->pole);
  things->Add(ball);
  Finish(things);
  ASSERT_TRUE(things->GetObject(ball, nullptr));

  sheet.Aim({-1.6f, 1.5f, 1.6f}, {0.1f, 0.1f, 0}, 18);
  std::set<std::string> heads;
  for (const auto& club : EquipmentDefRepository::FindAll<ClubDef>()) {
    if (!heads.insert(club->headClassId).second) continue;
    golfer->SetActiveClub(club->id);
    const SwingType swing = club->clubClass == "P" ? SwingType::Putt : SwingType::Full;
    golfer->GetAnimationController()->SetSwingType(GetAvatarSwingAnimationType(club.get(), swing), true);
    const auto* head = golfer->FindClub(club->id)->Find<ClubAsset>()->head->FindInChildren<MeshRenderer>();
    // Heads that aren't named after a model, such as "IronHead", have no texture.
    const bool isPlain = std::regex_match(club->headClassId, std::regex("[A-Z][a-z]+Head"));
    EXPECT_EQ(head->materials[0]->TextureOf("_MainTex") == nullptr, isPlain) << club->id;
    sheet.Add();
  }
  const auto pole = things->Instantiate(flag->pole, nullptr), cloth = things->Instantiate(flag->flag, pole);
  ASSERT_TRUE(pole && cloth);
  golfer->GetAvatarSkeleton()->CombineSkinnedWearables();  // must not change how the golfer looks
  world.Step();
  sheet.Aim({-8, 4, 16}, {0, 4, 0}, 30);
  sheet.Add();
  sheet.Save("things");
}
