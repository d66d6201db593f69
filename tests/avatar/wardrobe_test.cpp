#include "account/care/SaveAccountPromptCommand.h"
#include "avatar/AvatarSkeletonAsset.h"
#include "avatar/EditApparelDeepLink.h"
#include "avatar/editor/AppearanceCommand.h"
#include "avatar/editor/AppearancePanel.h"
#include "avatar/editor/AvatarAppearancePanel.h"
#include "avatar/editor/AvatarSaveCommand.h"
#include "avatar/menu/AvatarDisplayCommand.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuController.h"
#include "avatar/wardrobe/ApparelInventoryCommand.h"
#include "avatar/wardrobe/ApparelInventoryGrid.h"
#include "avatar/wardrobe/ApparelInventoryPanel.h"
#include "avatar/wardrobe/cards/ApparelCurrentlyEquippedCommand.h"
#include "avatar/wardrobe/cards/ApparelProfilePanel.h"
#include "avatar/wardrobe/entries/ApparelEquipmentVariationEntry.h"
#include "avatar/wardrobe/entries/ApparelInventoryGearDetailEntry.h"
#include "core/app/FrontEnd.h"
#include "core/strings/StringTable.h"
#include "data/RefreshExternalStringsCommand.h"
#include "engine/data/Format.h"
#include "engine/device/Application.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/Texture.h"
#include "engine/input/Input.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/touch/UiInput.h"
#include "menu/TopMainMenuCommand.h"
#include "multiplayer/match/MPBannerNotificationPanel.h"
#include "net/api/equipment/SetPlayerEquippedGearRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "options/TopOptionsPanel.h"
#include "play/RoundTest.h"
#include "player/ShowProfileDeepLink.h"
#include "player/profile/ProfileStatsPanel.h"
#include "player/profile/ShowProfileCommand.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/equipment/EquipmentSavedPanel.h"
#include "shop/gear/GearConfig.h"
#include "shop/gear/GearLogic.h"
#include "shop/store/browse/TopShopCommand.h"
#include "social/invitations/Invitation.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionLogic.h"
#include "tutorial/covers/FTECoverPanel.h"
#include "tutorial/state/FTELogic.h"
#include "ui/dialogs/ConfirmPanel.h"

namespace {
struct Wardrobe : RoundTest {
  static Player& Me() { return *PlayerLogic::CurrentPlayer(); }
  void Go(const DeepLinkPtr& link) {
    GoHome();
    Pass(1);
    Find<TopMainMenuCommand>()->DispatchDeepLink(link);
  }
  Ref<GetProfileRequest> LoadOwnProfile() {
    const auto profile = New<GetProfileRequest>(Me().userId);
    Send(profile);
    return profile;
  }
  void OpenApparel() {
    Go(std::make_shared<EditApparelDeepLink>());
    RunUntil([&] { return Seen("ButtonAvatar"); });
    Pass(1);
  }
  // Waits until requests, the figure's rebuild and animations have finished.
  void Tap(const std::string& name) {
    Click(name);
    for (int round = 0; round < 2; ++round) {  // A reply may start the figure's rebuild, or another request.
      Pass(0.6);
      RunUntil([&] { return !Find<ExecuteRequestCommand>() && !AvatarManager::IsInitializing(); });
    }
    Pass(1.3);
  }
  // Drags an object sideways with a touch.
  void Drag(const std::string& name, float pixels) {
    ASSERT_TRUE(Seen(name));
    const auto corners = Seen(name)->Find<Widget>()->WorldCorners();
    const Vector2 from(UiCamera::FindForLayer(Seen(name)->layer)->WorldToScreen((corners[0] + corners[2]) * 0.5f));
    for (int step = 0; step <= 11; ++step) {
      const auto phase = step == 0 ? Touch::Phase::Began : step == 11 ? Touch::Phase::Ended : Touch::Phase::Moved;
      Input::InjectTouch(0, phase, from + Vector2(pixels * float(std::min(step, 10)) / 10, 0));
      world.Step();
    }
    Pass(2);
  }
  void TapObject(GameObject* object) {
    ASSERT_TRUE(object);
    const std::string name = std::exchange(object->name, "Meant");
    const Ref<GameObject> kept(object);
    Tap("Meant");
    kept->name = name;
  }
  void TapTile(const char* gearCode) {
    TapObject(Find<ApparelInventoryPanel>()->grid->GetItemReference(gearCode)->gameObject);
  }
  ApparelEquipmentVariationEntry& Swatch(std::size_t index) {
    return *world.Root()->FindAllInChildren<ApparelEquipmentVariationEntry>().at(index);
  }
  const ApparelItem& OnCard() { return Find<ApparelInventoryPanel>()->detailViewEntry->tile->item; }
  void DeclinePicture() {
    const auto* question = Await<ConfirmPanel>();
    ASSERT_TRUE(question);
    Click("ButtonCancel");
  }
  void AwaitEnd() {
    RunUntil([&] { return !Find<EditAvatarAndApparelCommand>(); });
  }
  // The player's data on the server.
  std::shared_ptr<Player> Saved() {
    const auto request = New<GetProfileRequest>(Me().userId);
    Send(request);
    return PlayerLogic::CreatePlayerFromProfile(*request, false);
  }
  static const AvatarSkeletonAsset& Rig() {
    return *(*AvatarManager::avatarController)->gameObject->FindInChildren<AvatarSkeletonAsset>();
  }
  // The colour that is drawn over a slot of the figure, if any.
  static std::optional<Color> OverlayOn(WearableSlot slot) {
    const auto& materials = Rig().GetWearable(slot).at(0)->materials;
    return materials.back()->name == "apparel_overlay" ? std::optional(materials.back()->ColorOf("_Color"))
                                                       : std::nullopt;
  }
};
}  // namespace

TEST_F(Wardrobe, ChangedBodyIsSavedWithMatchingHairAndApparel) {
  Go(std::make_shared<ShowProfileDeepLink>());
  Tap("Button_Edit_Avatar");
  EXPECT_FALSE(Seen("ButtonContinue"));
  Photograph("avatar-main");
  Tap("AvatarSelectorEntry_01");
  Tap("AvatarSelectorEntry_02");
  EXPECT_TRUE(Me().playerModel.hairStyleCode.starts_with("hair_male"));
  EXPECT_EQ(Settings::Int("HANDEDNESS"), 1);
  for (const std::string tab : {"Skin", "Hair", "HairColor"}) {
    Tap("Tab_" + tab);
    Tap("AvatarSelectorEntry_02");
    Photograph("avatar-" + tab);
  }
  Tap("ButtonApparel");
  Photograph("wardrobe-male");
  Tap("ButtonAvatar");
  Tap("Tab_Face");
  Tap("AvatarSelectorEntry_03");
  Tap("Tab_Hair");
  EXPECT_TRUE(Rig().GetWearable(WearableSlot::Hat).empty());
  Click("ButtonBack");
  Await<ConfirmPanel>();
  RunUntil([&] { return !AvatarManager::IsInitializing(); });
  EXPECT_FALSE(Rig().GetWearable(WearableSlot::Hat).empty()) << "the hat should be back on for the picture";
  DeclinePicture();
  AwaitEnd();

  const auto saved = Saved();
  const PlayerModel& model = saved->playerModel;
  EXPECT_EQ(std::tuple(saved->mobileAvatarAssetId, saved->avatarGender), std::tuple("MaleAvatar", "m"));
  EXPECT_EQ(std::tuple(model.skinToneCode, model.faceCode, model.hairStyleCode, model.hairColorCode),
            std::tuple("skin_3", "face_4", "hair_male_3", "hairColor_3"));
  EXPECT_EQ(saved->playerEquippedGear.shirtAssetId, "vovi_shirt_meadow");
  Click("Tab_Apparel");  // The profile is back.
}

TEST_F(Wardrobe, APieceIsWornInTheChosenColourAndSaved) {
  OpenApparel();
  EXPECT_EQ(TextOf("setBonusValue"), "5/5");
  Photograph("wardrobe-overview");
  Tap("ButtonInfo");
  Photograph("wardrobe-set-bonus");
  PressBack();
  EXPECT_TRUE(Seen("ButtonInfo") && !Seen("ButtonCloseInfo")) << "the back key should close only the information";
  for (const auto& [tab, worn] : {std::pair("Gloves", "VelmoraGlove"),
                                  {"Shoes", "VelmoraShoes"},
                                  {"Shirts", "VelmoraShirt"},
                                  {"Pants", "VelmoraPants"},
                                  {"Hats", "VelmoraVisor"}}) {
    Tap(std::string("Tab_") + tab);
    ASSERT_FALSE(HasFailure());
    EXPECT_EQ(OnCard().gear->code, worn);
    EXPECT_EQ(Seen("ButtonPageDown") != nullptr, tab == std::string("Hats"));
    Photograph(std::string("wardrobe-") + tab);
  }
  EXPECT_EQ(Settings::Int("apparel.headwearCount"), GearLogic::GearCountForSlotCode("Headwear"));

  Tap("ButtonPageDown");
  for (auto& piece : GearLogic::AllGearProgress().allGearProgressData) piece.gearCardCount += 10;
  TapTile("ChampionCap");
  Photograph("wardrobe-wildcard");
  EXPECT_TRUE(Seen("Wildcard"));
  EXPECT_FALSE(Seen("ButtonUpgrade")) << "an item without levels should have no upgrade button";
  Tap("ButtonEquip");
  Tap("Tab_Overview");
  EXPECT_TRUE(Seen("wildCardBonus"));
  EXPECT_EQ(TextOf("setBonusValue"), "5/5");

  Tap("OverviewRow");
  TapTile("FoxwindCap");
  EXPECT_FALSE(Swatch(2).IsUnlocked());
  Tap("ButtonEquip");
  EXPECT_EQ(Me().playerEquippedGear.headwearAssetId, Swatch(1).variationCode) << "the marked colour should be equipped";
  TapObject(Swatch(0).gameObject);
  Photograph("wardrobe-colours");
  Tap("ButtonEquip");
  // The server's profile still has the old clothes, which must not replace the new ones.
  PlayerLogic::HandleGetProfile(*LoadOwnProfile());
  Tap("Tab_Overview");
  EXPECT_FALSE(Seen("wildCardBonus"));
  EXPECT_EQ(TextOf("setBonusValue"), "4/5");

  Click("ButtonBack");
  Await<EquipmentSavedPanel>();
  DeclinePicture();
  AwaitEnd();
  EXPECT_EQ(Saved()->playerEquippedGear.headwearAssetId, "zori_hat_cap");
  Pass(1);
  EXPECT_TRUE((*AvatarDisplayCommand::instance)->IsShowing());
  Photograph("wardrobe-home-after");
}

TEST_F(Wardrobe, EveryPieceFitsItsTileInEveryLanguage) {
  GoHome();
  std::string all;
  for (const GearDef& gear : GearConfigRepository::Config().gearDefs)
    all += Format(R"(<e GearCode="{0}" Level="1" CardCount="1"/>)", {gear.code});
  server.Fault("kind=reply&times=0&operation=GetGearProgress",
               R"(<response ERR="0"><GearProgress>)" + all + "</GearProgress></response>");
  for (const auto& [code, assetId] : {std::pair("MaxStrawHat", "zori_hat_straw"),
                                      {"SwingedgeGlove", "zori_glove_summit"},
                                      {"SwingedgeShoes", "zori_shoes_summit"},
                                      {"SwingedgePants", "zori_pants_summit"}}) {
    GearLogic::EquipGear(GearLogic::EquippedGear(), {code, assetId});
  }
  for (const std::string language : {"de", "fr", "es"}) {
    StringTable::SetLanguageByCode(language);
    Finish(RefreshExternalStringsCommand::Create(nullptr));
    OpenApparel();
    for (const std::string tab : {"Overview", "Hats", "Gloves", "Shoes", "Shirts", "Pants"}) {
      Tap("Tab_" + tab);
      Photograph("wardrobe-" + language + tab);
      if (!Seen("ButtonPageDown")) continue;
      Tap("ButtonPageDown");
      Photograph("wardrobe-" + language + tab + "2");
    }
    EXPECT_FALSE(Reads("Gear_"));
    Click("ButtonBack");
    AwaitEnd();
  }
}

TEST_F(Wardrobe, ChangesAreKeptWhenTheClientIsKilled) {
  OpenApparel();
  Tap("ButtonAvatar");
  Tap("AvatarSelectorEntry_01");
  Tap("ButtonApparel");
  Tap("Tab_Hats");
  Tap("ButtonPageDown");
  TapTile("ChampionCap");
  Tap("ButtonEquip");
  KillClientAndStartAgain();
  GoHome();
  RunUntil([&] { return CallsOf("SetPlayerModel") == 1; });
  const auto saved = Saved();
  EXPECT_EQ(std::tuple(saved->avatarGender, saved->playerEquippedGear.headwearCode), std::tuple("m", "ChampionCap"));
  EXPECT_EQ(Me().playerEquippedGear.shirtAssetId, "vovi_shirt_meadow");
}

// The game was closed after the shirt was put on. Now the server refuses the upgrade.
TEST_F(Wardrobe, TourContinuesAfterAFailedUpgrade) {
  GoHome();
  Pass(1);
  Me().fteCurrentStep = FTELogic::ProgressionFor(FTELogic::Mandatory::SecondMatch);
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<EditApparelDeepLink>());
  AwaitText("Your shirts are in here.");
  Pass(1);
  Click("Tab_Shirts");
  AwaitText("With enough cards you can make it better.");
  Photograph("wardrobe-tour-upgrade");
  expectedErrors += 3;
  server.Fault("kind=errorCode&value=1&operation=UpgradeGear");
  Click("ButtonUpgrade");
  RunUntil([&] { return Seen("Button1") || Seen("Button2_2"); });
  CloseDialog();
  AwaitText("It suits you. Now back to the course!");
  const auto banner = CreateMPBannerNotificationPanel();
  banner->Init(Invitation());
  Pass(0.5);
  const auto* text = Find<FTECoverPanel>()->gameObject->FindByName("bubble")->Find<Widget>();
  const auto corners = text->WorldCorners();
  for (const float part : {0.1F, 0.5F, 0.9F}) {
    const Vector3 place = glm::mix(corners[0], corners[2], part);
    const GameObject* hit = UiInput::At(Vector2(UiCamera::FindForLayer(text->gameObject->layer)->WorldToScreen(place)));
    EXPECT_FALSE(hit && hit->FindInParents<MPBannerNotificationPanel>()) << "a banner should not cover the text";
  }
  banner->Destroy();
  Click("ButtonBack");
  AwaitEnd();
  expectedErrors = world.Errors();
}

TEST_F(Wardrobe, TheTourLeadsPastOlderShirtsToTheNewOne) {
  GoHome();
  Pass(1);
  server.NextReply("GetGearProgress", R"(<response ERR="0"><GearProgress>
      <e GearCode="FoxwindShirt" Level="1" CardCount="1"/>
      <e GearCode="MeadowShirt" Level="1" CardCount="3"/>
      <e GearCode="VelmoraShirt" Level="1" CardCount="3"/></GearProgress></response>)");
  GearLogic::EquipGear(Me().playerEquippedGear, {"FoxwindShirt", "vovi_shirt_harbour"});
  Me().fteCurrentStep = FTELogic::ProgressionFor(FTELogic::Mandatory::SecondMatch);
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<EditApparelDeepLink>());
  AwaitText("Your shirts are in here.");
  Pass(1);
  Click("Tab_Shirts");
  AwaitText("This one is new. Have a look!");
  TapTile("VelmoraShirt");
  AwaitText("Tap here to put it on.");
}

// Each time the player chooses the other body, another skin and another hat.
TEST_F(Wardrobe, EveryWayOutKeepsTheWholeLook) {
  struct Way {
    const char* name;
    std::vector<std::string> failing;  // requests that fail until the client restarts
    std::function<void()> leave;
  };
  const auto followLink = [&] {
    Application::OnDeepLink().Raise("zuzu://Options");
    Await<TopOptionsPanel>();
  };
  const auto startAnew = [&] {
    server.Post(server.Http() + "/control/clear", "");
    FrontEnd::Restart();
    Pass(0.5);
    GoHome();
  };
  const auto leave = [&](std::size_t messages) {
    Click("ButtonBack");
    for (; messages > 0; --messages) {
      CloseDialog();
      Pass(0.5);
    }
    DeclinePicture();
    AwaitEnd();
  };
  const auto giveUp = [&](std::size_t messages) {
    return [&, messages] {
      leave(messages);
      startAnew();
    };
  };
  const auto loseSession = [&] {
    server.Fault("kind=expireSession&operation=SetPlayerModel");
    leave(0);
  };
  const Way ways[] = {{"a link", {}, followLink},
                      {"a start anew", {}, startAnew},
                      {"the body can't be saved", {"/zazuraz/items/equip"}, giveUp(1)},
                      {"the skin can't be saved", {"SetPlayerModel"}, giveUp(1)},
                      {"nothing can be saved", {"/zazuraz/items/equip", "SetEquippedGear"}, giveUp(2)},
                      {"the session has ended", {}, loseSession}};
  const std::string tile = "AvatarSelectorEntry_0";
  GoHome();
  for (int i = 0; const Way& way : ways) {
    SCOPED_TRACE(way.name);
    const bool isMale = i % 2 == 0;
    const std::string hat = isMale ? "ChampionCap" : "FoxwindCap", number = std::to_string(i);
    Pass(2);
    OpenApparel();
    for (const std::string& button : {std::string("ButtonAvatar"), tile + (isMale ? "1" : "0"), std::string("Tab_Skin"),
                                      tile + number, std::string("ButtonApparel"), std::string("Tab_Hats")}) {
      Tap(button);
    }
    if (isMale) Tap("ButtonPageDown");
    TapTile(hat.c_str());
    for (const std::string& call : way.failing) server.Fault("kind=status&value=503&times=0&operation=" + call);
    Tap("ButtonEquip");
    way.leave();
    Pass(0.5);
    RunUntil([&] { return !Find<ExecuteRequestCommand>(); });
    KillClientAndStartAgain();
    GoHome();
    EXPECT_EQ(std::tuple(Me().avatarGender, Me().playerModel.skinToneCode, Me().playerEquippedGear.headwearCode),
              std::tuple(isMale ? "m" : "f", "skin_" + std::to_string(i + 1), hat));
    if (HasFailure()) return;
    ++i;
  }
}

TEST_F(Wardrobe, BodyThatTheStoreRefusesIsReverted) {
  OpenApparel();
  Tap("ButtonAvatar");
  Tap("AvatarSelectorEntry_01");
  server.Fault("kind=apiError&value=ZazUraz_ItemNotFound&times=0&operation=/zazuraz/items/equip");
  for (const char* gender : {"m", "f"}) {
    KillClientAndStartAgain();
    GoHome();
    EXPECT_EQ(Me().avatarGender, gender);
    RunUntil([&] { return !Find<AvatarSaveCommand>(); });
  }
}

TEST_F(Wardrobe, DelayedSaveDoesNotChangeTheNextPlayer) {
  OpenApparel();
  Tap("ButtonAvatar");
  Tap("AvatarSelectorEntry_01");
  server.Fault("kind=delay&value=3000&operation=/zazuraz/items/equip");
  SessionLogic::DeleteAutoLoginCredentials();
  FrontEnd::Restart();
  Click("signInButton");
  SignInAs("Sasha", "sponsor6");
  GoHome();
  RunUntil([&] { return !Find<AvatarSaveCommand>(); });
  EXPECT_EQ(Me().avatarGender, "f");
  EXPECT_EQ(CallsOf("SetPlayerModel"), 0);
}

TEST_F(Wardrobe, PictureQuestionClosesWithTheEditor) {
  OpenApparel();
  Tap("ButtonAvatar");
  Tap("AvatarSelectorEntry_01");
  Click("ButtonBack");
  Await<ConfirmPanel>();
  Application::OnDeepLink().Raise("zuzu://Options");
  Await<TopOptionsPanel>();
  Pass(1);
  EXPECT_FALSE(Find<ConfirmPanel>());
}

TEST_F(Wardrobe, UpgradeNeedsEnoughCoinsAndChargesThemOnce) {
  OpenApparel();
  Tap("Tab_Shirts");
  const std::int64_t coins = std::exchange(Me().coins, 199);
  Click("ButtonUpgrade");
  const Ref<PurchaseFlowCommand> flow(Await<PurchaseFlowCommand>());
  Photograph("wardrobe-too-few-coins");
  EXPECT_EQ(CallsOf("UpgradeGear"), 0);
  flow->Exit();

  Me().coins = coins;
  Pass(1);
  GameObject* button = Seen("ButtonUpgrade");
  for (int i = 0; i < 2; ++i) UiInput::Click(button);
  RunUntil([&] { return OnCard().level == 2; });
  Pass(3);
  Photograph("wardrobe-upgraded");
  EXPECT_EQ(std::tuple(CallsOf("UpgradeGear"), Me().coins), std::tuple(1, coins - 200));
  EXPECT_EQ(Find<ApparelInventoryPanel>()->grid->GetItemReference("VelmoraShirt")->item.level, 2);
  EXPECT_FALSE(Seen("ButtonUpgrade") || Seen("ButtonEquip"));

  Tap("Tab_Hats");
  auto* cap = Find<ApparelInventoryPanel>()->grid->GetItemReference("FoxwindCap");
  const std::string before = cap->item.assetId;
  for (auto& piece : GearLogic::AllGearProgress().allGearProgressData) {
    if (piece.gearCode == "FoxwindCap") ++piece.gearLevel;
  }
  cap->Refresh();
  EXPECT_NE(cap->item.assetId, before) << "the tile should show the colour of the new level";
}

TEST_F(Wardrobe, BoughtAppearanceIsWornOverTheEquippedApparel) {
  OpenApparel();
  const std::int32_t credits = Me().credits;
  Tap("Tab_Hats");
  Tap("ButtonPageDown");
  TapTile("ChampionCap");
  Tap("ButtonEquip");
  Tap("Tab_Overview");
  Tap("ButtonUnlockAppearance");
  Photograph("wardrobe-unlock");
  Tap("ButtonUnlock");
  const PlayerEquippedGear bought = Saved()->playerAppearanceGear;
  PlayerLogic::PlayerUpdate();  // as when the server sends the new balance again
  EXPECT_EQ(Me().playerAppearanceGear, bought);
  Tap("Tab_Shirts");
  TapTile("FoxwindShirt");
  Tap("ButtonEquip");
  Photograph("wardrobe-look");
  EXPECT_FALSE(OverlayOn(WearableSlot::Torso));

  Tap("Tab_Abilities");
  PlayerLogic::HandleGetProfile(*LoadOwnProfile());
  EXPECT_TRUE(PlayerLogic::UseStatsGear()) << "a reply with the profile should not end the abilities view";
  Photograph("wardrobe-shaded-shirt");
  ASSERT_TRUE(OverlayOn(WearableSlot::Torso) && OverlayOn(WearableSlot::Pants));
  EXPECT_GT(OverlayOn(WearableSlot::Torso)->r, OverlayOn(WearableSlot::Pants)->r);
  EXPECT_FALSE(Seen("ButtonRotateLeft"));
  Tap("Tab_Overview");
  Photograph("wardrobe-shaded");
  EXPECT_GT(OverlayOn(WearableSlot::Pants)->r, 0.5F);
  Tap("Tab_Pants");
  TapTile("DefaultPants");
  Tap("ButtonEquip");
  Tap("Tab_Overview");
  EXPECT_LT(OverlayOn(WearableSlot::Pants)->r, 0.5F) << "plain trousers have no abilities";

  Click("ButtonBack");
  DeclinePicture();
  AwaitEnd();
  EXPECT_FALSE(OverlayOn(WearableSlot::Torso));
  const auto saved = Saved();
  EXPECT_EQ(std::tuple(saved->apparelAppearanceEnabled, saved->credits, Me().credits),
            std::tuple(true, credits - 100, credits - 100));
  EXPECT_EQ(std::tuple(saved->playerEquippedGear.shirtCode, saved->playerAppearanceGear.shirtCode),
            std::tuple("VelmoraShirt", "FoxwindShirt"));
}

TEST_F(Wardrobe, AppearanceNeedsEnoughCreditsAndFitsTheChangedBody) {
  OpenApparel();
  Tap("ButtonAvatar");
  Tap("AvatarSelectorEntry_00");  // the current body
  Tap("AvatarSelectorEntry_01");
  Tap("ButtonApparel");
  Me().credits = 99;
  Tap("ButtonUnlockAppearance");
  for (const bool isPrompting : {true, false}) {
    SaveAccountPromptCommand::OnSaveAccountDisplay->Raise(isPrompting);
    Pass(0.5);
    EXPECT_EQ(!Seen("ButtonUnlock") && !Seen("Tab_Hats"), isPrompting);
  }
  Tap("ButtonUnlock");
  const Ref<PurchaseFlowCommand> flow(Await<PurchaseFlowCommand>());
  ASSERT_TRUE(flow);
  Photograph("wardrobe-too-few-credits");
  EXPECT_EQ(CallsOf("PurchaseApparelAppearance"), 0);
  flow->Exit();

  Me().credits = 100;
  Tap("ButtonUnlock");
  Photograph("wardrobe-look-male");
  EXPECT_TRUE(Me().apparelAppearanceEnabled);
  EXPECT_EQ(Me().playerAppearanceGear.shirtAssetId, "vovi_shirt_meadow");
}

TEST_F(Wardrobe, NewPlayerOwnsPlainApparelAndGetsANewPicture) {
  StartClient("Tilly", "trained3");
  Go(std::make_shared<ShowProfileDeepLink>());
  Tap("Tab_Apparel");
  Photograph("newcomer-profile");
  const auto portrait = [&]() -> Texture* {  // null if the player left home before the first picture was made
    const auto* shown = Find<ProfileStatsPanel>()->gameObject->FindInChildren<GUIStreamedTexture>();
    return shown ? shown->baseTexture->Texture() : nullptr;
  };
  ASSERT_FALSE(HasFailure());
  const Ref<Texture> before(portrait());
  Tap("Button_Edit_Apparel");
  Photograph("newcomer-overview");
  Tap("ButtonInfo");
  Photograph("newcomer-set-bonus");
  for (const std::string tab : {"Hats", "Shirts"}) {
    Tap("Tab_" + tab);
    ASSERT_FALSE(HasFailure());
    EXPECT_TRUE(GearLogic::IsDefaultGear(OnCard().gear->code));
    EXPECT_FALSE(Seen("ButtonUpgrade") || Seen("ButtonEquip"));
    Photograph("newcomer-" + tab);
  }
  Tap("Tab_Overview");
  Tap("ButtonAvatar");
  Tap("AvatarSelectorEntry_00");
  Click("ButtonBack");
  Await<ConfirmPanel>();
  Click("ButtonConfirm");
  AwaitEnd();
  RunUntil([&] { return portrait() && portrait() != before; });
  Pass(1);
  Photograph("newcomer-portrait");
  EXPECT_EQ(Saved()->playerEquippedGear.shirtAssetId, "zori_shirt_plain");
}

TEST_F(Wardrobe, StandaloneAvatarEditorTurnsTheFigureAndSaves) {
  Go(std::make_shared<AvatarCustomizationDeepLink>());
  Tap("Tab_Skin");
  Tap("AvatarSelectorEntry_02");
  ASSERT_FALSE(HasFailure());
  const auto facing = [] { return Rig().gameObject->transform.TransformPoint({0, 0, 1}); };
  for (const auto& [control, pixels] : {std::pair("ButtonRotateLeft", 0.0f), {"TurnSurface", 150.0f}}) {
    const Vector3 before = facing();
    Drag(control, pixels);
    const Vector3 turned = facing();
    Pass(1);
    EXPECT_GT(glm::distance(before, turned), 0.1f) << control;
    EXPECT_LT(glm::distance(facing(), turned), 0.01f) << control;
  }
  Photograph("avatar-alone");
  Tap("ButtonContinue");
  RunUntil([&] { return !Find<AvatarAppearancePanel>() && (*AvatarDisplayCommand::instance)->IsShowing(); });
  Pass(1);
  Photograph("avatar-alone-home");
  EXPECT_EQ(Saved()->playerModel.skinToneCode, "skin_3");
}

TEST_F(Wardrobe, ALateReplyDoesNotUndoAChangeOfBody) {
  OpenApparel();
  GearLogic::SwitchGearForGender(true);
  UiInput::Click(Seen("ButtonAvatar"));
  const auto isSaving = [&] {
    return Find<ApparelInventoryCommand>()->gameObject->FindInChildren<ExecuteRequestCommand>();
  };
  RunUntil(isSaving);  // a reply is never read in the frame of its request
  GearLogic::SwitchGearForGender(false);
  OnlineTest::RunUntil([&] { return !isSaving(); });
  EXPECT_EQ(Me().playerEquippedGear.shirtAssetId, "zori_shirt_meadow");
}

TEST_F(Wardrobe, LeavingWithoutChangesSavesNothing) {
  Go(std::make_shared<ShowProfileDeepLink>());
  Tap("Button_Edit_Apparel");
  Click("ButtonAvatar");
  Click("ButtonHeaderApparelStore");
  Await<TopShopCommand>();
  for (const char* call : {"SetPlayerModel", "SetEquippedGear", "/zazuraz/items/equip"}) EXPECT_EQ(CallsOf(call), 0);
}

TEST_F(Wardrobe, EachFailureShowsAnErrorAndClosesTheEditor) {
  GoHome();
  for (const std::string operation : {"SetEquippedGear", "/zazuraz/items/equip", "GetGearProgress"}) {
    SCOPED_TRACE(operation);
    expectedErrors += 3;
    server.Fault("kind=errorCode&value=1&operation=" + operation);
    if (operation == "GetGearProgress") {
      Go(std::make_shared<EditApparelDeepLink>());
    } else {
      OpenApparel();
      if (operation == "SetEquippedGear") {
        GearLogic::SwitchGearForGender(true);
      } else {
        for (const char* step : {"ButtonAvatar", "Tab_Skin", "AvatarSelectorEntry_02"}) Tap(step);
      }
      Click("ButtonBack");
    }
    RunUntil([&] { return Seen("Button1") || Seen("Button2_2"); });
    Photograph("wardrobe-failure-" + operation.substr(operation.rfind('/') + 1));
    CloseDialog();
    if (operation != "GetGearProgress") DeclinePicture();
    AwaitEnd();
  }
  expectedErrors = world.Errors();
}

TEST_F(Wardrobe, ViewingAFriendsApparelDoesNotChangeTheOwnApparel) {
  Go(std::make_shared<ShowProfileDeepLink>());
  Tap("Tab_Apparel");
  EXPECT_EQ(world.Root()->FindAllInChildren<AvatarProfileInventoryEntry>().size(), 5u);
  EXPECT_TRUE(Seen("appearanceLockedSection"));
  Photograph("profile-apparel");
  TapObject(world.Root()->FindAllInChildren<ApparelSpecSelector>().at(3)->gameObject);
  Photograph("profile-apparel-card");
  Tap("ButtonUpgrade");
  Tap("ButtonCloseCard");
  Tap("Tab_Stats");
  EXPECT_FALSE(Find<ApparelProfilePanel>());
  Tap("ButtonBack");

  ShowProfileCommand::Create(nullptr, 1007)->Run();  // Alex could upgrade the same shirt
  Tap("Tab_Apparel");
  EXPECT_FALSE(Seen("appearanceLockedSection"));
  Photograph("profile-apparel-friend");
  TapObject(world.Root()->FindAllInChildren<ApparelSpecSelector>().at(3)->gameObject);
  EXPECT_EQ(TextOf("level"), "Level 1");
  EXPECT_FALSE(Seen("ButtonUpgrade"));
  EXPECT_EQ(GearLogic::CurrentGearLevel("VelmoraShirt"), 2);
}

TEST_F(Wardrobe, TheCardOfAWornPieceChangesItsColour) {
  OpenApparel();
  GearLogic::EquipGear(Me().playerEquippedGear, "FoxwindCap", "zori_hat_cap", "Headwear");
  const auto card = ApparelCurrentlyEquippedCommand::Create(nullptr, GearLogic::EquippedItemForSlot("Headwear", false),
                                                            Me().playerEquippedGear, PlayerLogic::CurrentPlayer());
  card->Run();
  Pass(1);
  Tap("ButtonColorize");
  TapObject(Swatch(1).gameObject);
  Photograph("apparel-colour-picker");
  EXPECT_EQ(Me().playerEquippedGear.headwearAssetId, "zori_hat_cap_sky");
  EXPECT_EQ(card->result, ApparelCurrentlyEquippedCommand::CommandResult::Changed);
}

TEST_F(Wardrobe, ClosingTheAvatarStoreEquipsTheShownAvatar) {
  GoHome();
  Pass(3);
  Me().imageUrl = "http://media/assets/community/images/jex/JEX_AVATAR_FEMALE.jpg";
  AppearanceCommand::Create(nullptr)->RunAndDestroy();
  Await<AppearancePanel>();
  Pass(1);
  Photograph("appearance");
  Tap("ButtonClose");
  EXPECT_THAT(Me().imageUrl, testing::HasSubstr("/JEX_AVATAR_MALE.jpg"));
  EXPECT_EQ(Saved()->mobileAvatarAssetId, "MaleAvatar");

  AppearanceCommand::Create(nullptr)->RunAndDestroy();
  const Ref<AppearancePanel> panel(Await<AppearancePanel>());
  ASSERT_TRUE(panel);
  Pass(1);
  panel->currentAvatar->gameObject->name = "FirstAvatar";
  Drag("FirstAvatar", -220);
  Tap("ButtonClose");
  EXPECT_EQ(Saved()->mobileAvatarAssetId, "FemaleAvatar");
}

TEST_F(Wardrobe, TheServerRefusesWhatIsNotOwnedOrStillLocked) {
  GoHome();
  const std::tuple<const char*, const char*, bool> hats[] = {{"FoxwindCap", "zori_hat_cap_sky", true},
                                                             {"FoxwindCap", "zori_hat_cap_coral", false},
                                                             {"MaxStrawHat", "zori_hat_straw", false},
                                                             {"VelmoraShirt", "zori_shirt_meadow", false}};
  for (const auto& [code, assetId, isAccepted] : hats) {
    const auto request = New<SetPlayerEquippedGearRequest>();
    request->playerEquippedGear = {.headwearCode = code, .headwearAssetId = assetId};
    Send(request);
    EXPECT_EQ(request->response && request->response->playerEquippedGear.headwearAssetId == assetId, isAccepted)
        << assetId;
  }
}
