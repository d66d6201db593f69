#include "account/consent/GDPRManager.h"
#include "avatar/ApparelItem.h"
#include "avatar/AvatarLogicOptions.h"
#include "avatar/BrandLogic.h"
#include "avatar/FigureTest.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuClub.h"
#include "avatar/model/InteractiveClothCurve.h"
#include "avatar/model/SkinTextureChanger.h"
#include "engine/data/Text.h"
#include "engine/draw/Material.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/files/UserFiles.h"
#include "net/transport/ClientSession.h"
#include "services/AmplitudeManager.h"
#include "shop/equipment/ClubDef.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"

namespace {
struct AvatarRules : FigureTest {
  AvatarRules() { ClientSession::Instance().activePlayer = player; }
  std::shared_ptr<Player> player = std::make_shared<Player>(man);
};
}  // namespace

TEST_F(AvatarRules, NextOptionWrapsAroundAndSkipsOneOfTheOtherGender) {
  using namespace AvatarLogic;
  const auto step = [](BodyPart part, Direction direction) {
    return GetNextOption(part, CurrentOption(part), direction)->id;
  };
  player->playerModel = {"unknown", "skin_6", "hair_male_4", "", ""};
  EXPECT_EQ(step(BodyPart::Face, Direction::Forward), "face_4");
  EXPECT_EQ(step(BodyPart::Skin, Direction::Back), "skin_1");
  EXPECT_EQ(step(BodyPart::Hair, Direction::Back), "hair_female_2");
  EXPECT_EQ(GetNextOption(BodyPart::Face, nullptr, Direction::Back)->id, "face_1");
  EXPECT_EQ(GetOptionValuesForBodyPart(BodyPart::Hair).size(), 4U);
}

TEST_F(AvatarRules, ChangingTheGenderChangesTheHair) {
  using namespace AvatarLogic;
  player->playerModel.hairStyleCode = "hair_male_1";
  const AvatarData before = GetLocalAvatarData();
  AvatarData data = before;
  data.gender = FemaleAvatarOption();
  ValidateAvatarData(data);
  EXPECT_EQ(data.hair->id, "hair_female_1");
  EXPECT_TRUE(HasGenderChanged(data, before) && HasHairChanged(data, before) && !HasFaceChanged(data, before));
  HandleAvatarChange(data);
  EXPECT_EQ(player->mobileAvatarAssetId + player->avatarGender, "FemaleAvatarf");

  *AvatarCustomizationConfig::instance = std::make_shared<AvatarCustomizationConfig>();
  ValidateAvatarData(data);
  EXPECT_EQ(data.hair->id, "hair_female_1");
  EXPECT_FALSE(GetLocalAvatarData().gender);
}

TEST_F(AvatarRules, ApparelItemsShowTheOwnersLevelAndCards) {
  player->playerGearProgress.allGearProgressData = {{"VelmoraShirt", 2, 7}};
  const ApparelItem owned("VelmoraShirt", "a"), other("FoxwindCap", "b");
  EXPECT_EQ(std::tuple(owned.gearLevel->level, owned.upgradeCost->level, owned.cardCount), std::tuple(2, 2, 7));
  EXPECT_EQ(std::tuple(other.gearLevel->level, other.cardCount), std::tuple(1, 0));
  EXPECT_FALSE(ApparelItem("Unknown", "c").gear);
}

TEST_F(AvatarRules, MenuClubIsTheFirstDriverOrElseTheLastNonPutter) {
  const auto shownOf = [&](std::initializer_list<const char*> classes) {
    player->clubItems.clear();
    for (const char* clubClass : classes)
      player->clubItems.push_back({{.id = ClubOfClass(clubClass), .isEquipped = true}});
    return AvatarMenuClub::ChooseClub(player.get())->clubClass;
  };
  EXPECT_EQ(shownOf({"Iron", "Driver", "PW"}), "Driver");
  EXPECT_EQ(shownOf({"Iron", "PW", "P"}), "PW");
  EXPECT_EQ(shownOf({"P"}), "Driver");
}

TEST(InteractiveClothCurve, KeepsTheClothsValuesWithinTheirLimits) {
  World world;
  const auto flag = GameObject::Create("flag");
  const auto curves = flag->Add<InteractiveClothCurve>();
  curves->SetValue(3);  // there is no cloth yet
  const auto cloth = flag->Add<Cloth>();
  curves->maxValue = 20;
  curves->damping = curves->externalAccelerationX = {{{0, -1}, {1, 4}}};
  curves->useGravity = {{{0, 0.5f}, {1, 0}}};
  curves->SetValue(50);
  EXPECT_EQ(std::tuple(cloth->damping, cloth->externalAcceleration.x, cloth->useGravity),
            std::tuple(1.0f, 4.0f, false));
  EXPECT_GT(cloth->stretchingStiffness, 0);
  curves->value = -5;
  world.Step();
  EXPECT_EQ(std::tuple(cloth->damping, cloth->externalAcceleration.x, cloth->useGravity),
            std::tuple(0.0f, -1.0f, true));
}

TEST_F(AvatarRules, ASkinCanBeExchangedByTheNameOfItsTexture) {
  const auto rig = Load({PlayerAvatarAsset::For(man)})->skeletonAvatarAssets.at(0);
  const auto changer = rig->gameObject->Add<SkinTextureChanger>();
  const auto other = New<Texture>(Picture(1, 1));
  changer->textureSwap = {{other, "skin"}};
  changer->UpdateSkinColor(*rig->gameObject);
  const auto textureOf = [&](const char* part) {
    return rig->gameObject->FindByName(part)->Find<MeshRenderer>()->materials[0]->TextureOf("_MainTex");
  };
  EXPECT_EQ(textureOf("Face"), other);
  EXPECT_EQ(textureOf("Brows")->name, "hair");
}

TEST_F(AvatarRules, TracksEachBrandOncePerPlayer) {
  GDPRManager::SetState(GDPRManager::State::CONSENT_GRANTED);
  AmplitudeManager::Create();
  player->playerEquippedGear = {.headwearCode = "FoxwindCap", .shirtCode = "VelmoraShirt", .pantsCode = "VelmoraPants"};
  GameSession game;
  game.holeSessions.resize(9);
  for (const auto& one : {player, player, {}})
    game.playerGameSessions.push_back(std::make_shared<PlayerGameSession>(one));
  BrandLogic::TrackInGameImpressions(game);
  BrandLogic::TrackZazUrazImpression("");

  const std::string written = UserFiles::Read("analytics.txt").value_or("");
  const auto count = [&](const char* text) { return Split(written, text).size() - 1; };
  EXPECT_EQ(std::tuple(count("Brand=VELMORA"), count("Brand=FOXWIND")), std::tuple(2U, 2U));
  EXPECT_EQ(std::tuple(count("BrandImpression"), count("NumberOfHoles=9")), std::tuple(4U, 4U));
}
