#include "avatar/FigureTest.h"

#include <fstream>

#include "Paths.h"
#include "app/start/LoadClientCommand.h"
#include "engine/draw/Light.h"
#include "engine/draw/RenderTarget.h"
#include "engine/scene/WorldTemplate.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/models/LoadClubsCommand.h"

FigureTest::FigureTest() {
  Finish(LoadClientCommand::Create(nullptr, nullptr));
  woman.avatarAssetId = "A_FEMALE_1";
  woman.playerModel = {"face_2", "skin_4", "hair_female_2", "hairColor_5", ""};
  woman.playerEquippedGear = {.shirtAssetId = "zori_shirt_harbour", .gloveAssetId = "zori_glove_meadow"};
  man.mobileAvatarAssetId = "MaleAvatar";
  man.playerEquippedGear = {.headwearAssetId = "vovi_hat_cap", .gloveAssetId = "vovi_glove_meadow"};
}

Ref<LoadAvatarCommand> FigureTest::Load(const std::vector<PlayerAvatarAsset>& avatars) {
  std::vector<LoadAvatarCommand::PlayerAsset> assets;
  for (const auto& avatar : avatars) assets.push_back(std::make_shared<PlayerAvatarAsset>(avatar));
  const auto command = LoadAvatarCommand::Create(nullptr, assets, false, true);
  Finish(command);
  return command;
}

Ref<AvatarGameController> FigureTest::MakeGolfer(const Player& player) {
  const auto golfer = WorldTemplate::Open<AvatarGameController>("RenderObjects/Avatar", nullptr);
  golfer->SetAvatarSkeleton(Load({PlayerAvatarAsset::For(player)})->skeletonAvatarAssets.at(0));
  const auto clubs = LoadClubsCommand::Create(nullptr);
  const auto all = EquipmentDefRepository::FindAll<ClubDef>();
  for (const auto& club : all) clubs->Add(*club);
  Finish(clubs);
  for (const auto& club : all) golfer->AddClubAsset(clubs->GetClubAsset(club));
  return golfer;
}

std::string FigureTest::ClubOfClass(std::string_view clubClass) {
  for (const auto& club : EquipmentDefRepository::FindAll<ClubDef>()) {
    if (club->clubClass == clubClass && club->headClassId != "GaleDriverHead") return club->id;
  }
  throw std::invalid_argument("the sample has no such club");
}

PictureSheet::PictureSheet(int width, int height, int columns, int rows)
    : camera(GameObject::Create("camera")->Add<Camera>()), sheet(width * columns, height * rows), columns(columns) {
  camera->SetEnabled(false);
  camera->target = New<RenderTarget>(width, height);
  camera->background = Color::FromRgb(0x5d8896);
  const auto sun = GameObject::Create("sun", camera->gameObject)->Add<Light>();
  sun->gameObject->transform.SetLocalEulerAngles({28, 22, 0});
  sun->strength = 0.52f;
  sun->ambient = Color::FromRgb(0x999ca2);
}

void PictureSheet::Aim(const Vector3& eye, const Vector3& target, float fieldOfView) {
  camera->gameObject->transform.SetPosition(eye);
  camera->gameObject->transform.LookAt(target);
  camera->fieldOfView = fieldOfView;
}

Picture PictureSheet::Add() {
  camera->Render();
  const Picture picture = camera->target->Read();
  const int left = count % columns * picture.Width(), top = count / columns * picture.Height();
  if (top >= sheet.Height()) throw std::length_error("The sheet is full.");
  for (int y = 0; y < picture.Height(); ++y) {
    std::copy_n(picture.Data() + y * picture.Width(), picture.Width(), sheet.Data() + (top + y) * sheet.Width() + left);
  }
  ++count;
  return picture;
}

void PictureSheet::Save(const std::string& name) const {
  const auto file = sheet.EncodePng();
  std::ofstream(buildFolder / (name + ".png"), std::ios::binary)
      .write(reinterpret_cast<const char*>(file.data()), std::streamsize(file.size()));
}
