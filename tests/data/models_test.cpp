/*
 * Loads the sample models through the game's own commands and checks the objects that are built
 * from them. The fixture first loads the client data, because clubs and wearables are looked up in
 * definitions, and then dresses a player. PlayerAvatarAsset::For turns a player into a
 * description, LoadAvatarCommand builds a skeleton with wearables in slots, and combining merges
 * these into one mesh. The last test draws clubs, golfers, a flag and a ball into a picture, saves
 * it and samples one point.
 */
#include <fstream>

#include "app/start/LoadClientCommand.h"
#include "avatar/AvatarLogic.h"
#include "avatar/LoadAvatarCommand.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Light.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/SkinnedMesh.h"
#include "engine/draw/WorldPass.h"
#include "net/OnlineTest.h"
#include "play/world/FlagAssetConfig.h"
#include "player/Player.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/LoadClubsCommand.h"

// The models of the sample data, loaded and built as in the game.
namespace {
class Models : public OnlineTest {
 protected:
  Models() {
    Finish(LoadClientCommand::Create(nullptr, nullptr));
    player.playerModel = {.faceCode = "face_2",
                          .skinToneCode = "skin_4",
                          .hairStyleCode = "hair_female_2",
                          .hairColorCode = "hairColor_5",
                          .headCode = ""};
    player.avatarAssetId = "A_FEMALE_1";
    player.playerEquippedGear.shirtAssetId = "zori_shirt_harbour";
    player.playerEquippedGear.gloveAssetId = "zori_glove_meadow";
  }

  Ref<LoadAvatarCommand> Load(const std::vector<PlayerAvatarAsset>& avatars) {
    std::vector<LoadAvatarCommand::PlayerAsset> assets;
    // The command takes shared descriptions, so each avatar is copied into one. The built
    // skeletons come back in the same order, which CanBeSeen relies on.
    for (const auto& avatar : avatars) assets.push_back(std::make_shared<PlayerAvatarAsset>(avatar));
    const auto command = LoadAvatarCommand::Create(nullptr, assets, false, true);
    Finish(command);
    return command;
  }
  static Color ColorOf(const AvatarSkeletonAsset& avatar, WearableSlot slot, std::string_view part) {
    for (const MeshRenderer* renderer : avatar.GetWearable(slot)) {
      if (renderer->gameObject->name == part) return renderer->materials.front()->ColorOf("_Color");
    }
    // A missing slot or part yields no colour, so the comparison fails instead of reading a
    // renderer that is not there.
    return colors::None;
  }

  Player player;
};
}  // namespace

TEST_F(Models, AnAvatarWearsWhatItsPlayerChose) {
  const auto command = Load({PlayerAvatarAsset::For(player)});
  AvatarSkeletonAsset& avatar = *command->skeletonAvatarAssets.at(0);
  EXPECT_EQ(ColorOf(avatar, WearableSlot::Torso, "Shirt"), Color::FromRgb(0x1B6FA3));
  // The arms come with the Torso slot and the face with Head, yet both must have the same skin
  // colour.
  EXPECT_EQ(ColorOf(avatar, WearableSlot::Torso, "Arms"), Color::FromRgb(0x8E5636));
  EXPECT_EQ(ColorOf(avatar, WearableSlot::Head, "Face"), Color::FromRgb(0x8E5636));
  EXPECT_EQ(ColorOf(avatar, WearableSlot::Head, "Brows"), Color::FromRgb(0xD4B572));
  // The hair has to hang on the avatar's own head joint, not on a bone of its own, to follow the
  // head.
  EXPECT_EQ(avatar.GetWearable(WearableSlot::Hair).front()->gameObject->Find<SkinnedMesh>()->bones.front(),
            avatar.headJoint);

  // The arguments are left and right. A shown glove hides the bare hand beneath it, and a hidden
  // glove shows it.
  avatar.ShowGloves(true, false);
  const auto shows = [&](const char* name) { return avatar.gameObject->FindByName(name)->IsActiveInTree(); };
  EXPECT_TRUE(shows("glove_left") && shows("hand_r_mesh") && !shows("glove_right") && !shows("hand_l_mesh"));

  // A hat takes the place of the hair, and its owner can take it off again.
  const auto asset = std::make_shared<PlayerAvatarAsset>(PlayerAvatarAsset::For(player));
  player.playerEquippedGear.headwearAssetId = "zori_hat_cap";
  // The description does not follow the player by itself: changed gear has to be passed on before
  // loading.
  asset->UpdateWearables(player);
  const auto changed = LoadAvatarCommand::Create(nullptr, {asset}, false, true);
  Finish(changed);
  EXPECT_TRUE(changed->FindSkeletonAsset(asset)->GetWearable(WearableSlot::Hair).empty());
  player.playerEquippedGear.headwearAssetId = "";
  asset->UpdateWearables(player);
  // Reload builds a new skeleton and destroys this one, which makes the reference false. That is
  // why the checks below look the skeleton up again instead of keeping it.
  const Ref<AvatarSkeletonAsset> before(changed->FindSkeletonAsset(asset));
  const auto again = changed->StartRoutine(changed->Reload());
  RunUntil([&] { return again->HasEnded(); });
  EXPECT_FALSE(before);
  EXPECT_TRUE(changed->FindSkeletonAsset(asset)->GetWearable(WearableSlot::Hat).empty());
  EXPECT_FALSE(changed->FindSkeletonAsset(asset)->GetWearable(WearableSlot::Hair).empty());
}

TEST_F(Models, WhatAnAvatarWearsCanBecomeOneMesh) {
  const auto command = Load({PlayerAvatarAsset::For(player)});
  AvatarSkeletonAsset& avatar = *command->skeletonAvatarAssets.at(0);
  std::size_t corners = 0;
  for (const SkinnedMesh* mesh : avatar.skinnedWearableRoot->FindAllInChildren<SkinnedMesh>()) {
    // Summed before combining, since the separate meshes are gone afterwards.
    corners += mesh->gameObject->Find<MeshRenderer>()->mesh->Data().positions.size();
  }
  avatar.CombineSkinnedWearables();
  // A frame passes before the renderers are counted.
  world.Step();
  const auto renderers = avatar.skinnedWearableRoot->FindAllInChildren<MeshRenderer>();
  ASSERT_EQ(renderers.size(), 1U);
  const MeshData& data = renderers[0]->mesh->Data();
  EXPECT_EQ(data.positions.size(), corners);
  // The skin needs one entry per corner, or the joined mesh could not follow the bones.
  EXPECT_EQ(renderers[0]->gameObject->Find<SkinnedMesh>()->skin->holds.size(), corners);
  avatar.DestroyCombinedWearableMesh();
  // Combining replaces the separate parts, so removing the joined mesh leaves nothing to draw
  // under this root.
  EXPECT_TRUE(avatar.skinnedWearableRoot->FindAllInChildren<MeshRenderer>().empty());
}

// Every club, two golfers and a flag stand in a row. The picture lies beside the built programs as models.png.
TEST_F(Models, CanBeSeen) {
  Graphics graphics({"", 1334, 600, true});
  const auto camera = GameObject::Create("camera")->Add<Camera>();
  camera->gameObject->transform.SetPosition({0, 3, -20});
  camera->orthographicSize = 3.2f;
  camera->background = Color::FromRgb(0x8fb3c4);
  const auto sun = GameObject::Create("sun")->Add<Light>();
  sun->gameObject->transform.SetLocalEulerAngles({40, 30, 0});

  const auto clubs = LoadClubsCommand::Create(nullptr);
  const auto all = EquipmentDefRepository::FindAll<ClubDef>();
  // The clubs are collected in one command and loaded together.
  for (const auto& club : all) clubs->Add(*club);
  Finish(clubs);
  float x = -6.8f;
  for (const auto& club : all) {
    const auto asset = clubs->GetClubAsset(club);
    ASSERT_TRUE(asset) << club->id;
    // x runs on through the whole row. With 12 clubs, for example, they would stand from -6.3 to
    // -0.8 and the golfers at 1.1 and 3.0.
    asset->gameObject->transform.SetPosition({x += 0.5f, 3.6f, 0});
    asset->gameObject->transform.SetLocalEulerAngles({0, 160, 0});
    const auto* head = asset->head->FindInChildren<MeshRenderer>();
    // Compares two truth values, so a missing texture on this head fails as much as an unexpected
    // one on another.
    EXPECT_EQ(head->materials[0]->TextureOf("_MainTex") != nullptr, club->headClassId == "GaleDriverHead") << club->id;
  }
  Player other = player;
  other.mobileAvatarAssetId = "MaleAvatar";
  // Replaces the copied gear as a whole, so the first player's glove is not carried over.
  other.playerEquippedGear = {.headwearAssetId = "vovi_hat_straw", .shirtAssetId = "vovi_shirt_summit"};
  const auto avatars = Load({PlayerAvatarAsset::For(player), PlayerAvatarAsset::For(other)});
  for (const auto& avatar : avatars->skeletonAvatarAssets) {
    avatar->gameObject->transform.SetPosition({x += 1.9f, 0, 0});
    avatar->gameObject->transform.SetLocalEulerAngles({0, 160, 0});
  }

  avatars->skeletonAvatarAssets[1]->CombineSkinnedWearables();  // looks the same

  const auto* flag = FlagAssetConfig::Instance().FindById("Larkwater");
  const AssetRef ball = AssetBundleRef("ball", "Ball");
  const auto things = LoadAssetsCommand::Create(nullptr);
  things->Add(flag->flag);
  things->Add(flag->pole);
  things->Add(ball);
  Finish(things);
  // The pole is created first because the cloth becomes its child, and placing the pole then moves
  // both.
  const auto pole = things->Instantiate(flag->pole, nullptr), cloth = things->Instantiate(flag->flag, pole);
  ASSERT_TRUE(pole && cloth);
  pole->transform.SetPosition({-6.5f, -2, 1});
  const auto lying = things->GetObject(ball, nullptr);
  lying->transform.SetPosition({-4, 5, 0});
  lying->transform.SetLocalScale(Vector3(5));
  // Runs a frame once everything is in place, before the world is drawn.
  world.Step();

  graphics.BeginFrame();
  DrawWorld();
  graphics.EndFrame();
  const Picture shown = graphics.Read();
  const auto file = shown.EncodePng();
  // Binary mode keeps the bytes of the PNG from being changed as line ends.
  std::ofstream(buildFolder / "models.png", std::ios::binary)
      .write(reinterpret_cast<const char*>(file.data()), std::streamsize(file.size()));
  // Aims one unit above the second golfer's root bone, at the shirt.
  const Vector3 chest =
      camera->WorldToViewport(avatars->skeletonAvatarAssets[1]->rootBone->transform.Position() + Vector3(0, 1, 0));
  // The viewport counts y from the bottom and the picture from the top, so 0.7 becomes 0.3.
  const Color shirt = shown.Sample(chest.x, 1 - chest.y);
  // Tells the second golfer's shirt from what else could be there: the first golfer's shirt 1B6FA3
  // has red 27 and green 111, and the background has 143 and 179. Both would fail.
  EXPECT_GT(shirt.r, 2 * shirt.g);
}
