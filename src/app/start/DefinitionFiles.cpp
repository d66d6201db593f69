/*
 * Lists the definition files that the client loads, and says for each what becomes of its content.
 * An entry joins a file name, a progress text and a receiver, which gets the parsed object and
 * stores it or spreads it over repositories. The list is built anew on each call because the
 * environment and the current language influence it. Both must therefore be set before the call.
 */
#include "app/start/DefinitionFiles.h"

#include "app/start/AppConfig.h"
#include "avatar/AvatarAssetConfig.h"
#include "avatar/AvatarCustomizationConfig.h"
#include "avatar/AvatarDef.h"
#include "core/config/EnvironmentConfig.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "data/DefinitionDownload.h"
#include "data/TextureAssetConfig.h"
#include "events/circle/WinnersCirclePackAssetConfig.h"
#include "menu/title/BackdropAssetConfig.h"
#include "options/display/LowMemoryConfig.h"
#include "play/shot/BallTrailEffectConfig.h"
#include "play/world/CourseConfig.h"
#include "play/world/CourseDifficulties.h"
#include "play/world/FlagAssetConfig.h"
#include "play/world/TargetDefConfig.h"
#include "progression/PlayerProgression.h"
#include "progression/XpConfig.h"
#include "progression/awards/AwardDef.h"
#include "services/achievements/GameServiceIDsConfig.h"
#include "shop/equipment/BagDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentFiles.h"
#include "shop/equipment/models/ClubAssetConfig.h"
#include "shop/gear/GearConfig.h"
#include "shop/gear/GearItemDef.h"
#include "shop/gear/packs/SponsorPackAssetConfig.h"
#include "social/InvitationAwardsConfig.h"
#include "social/inbox/ServerGameEntity.h"
#include "state/game/PracticePuttingConfig.h"
#include "tutorial/state/FTEProgression.h"
#include "ui/device/DeviceConfig.h"
#include "ui/sound/SoundConfig.h"

using DefinitionDownload::Keep, DefinitionDownload::Share, DefinitionDownload::Media, DefinitionDownload::Tablet;

// Splits one file among several owners. The lists replace those in the repositories, so loading
// the file again doesn't pile up definitions.
static void TakeAppConfig(AppConfig config) {
  BallColorTransformRepository::Replace(config.ballColorTransforms);
  SurfaceDefRepository::Replace(config.surfaceDefs);
  SwingTypeRepository::Replace(config.swingTypeDefs);
  ClubConditionDefRepository::Replace(config.clubConditionDefs);
  // Assigns to the existing shared object, so code that goes through `Instance` finds the new
  // values without further notice.
  GamePlayVars::Instance() = std::move(config.gamePlayVars);
}

std::vector<DefinitionFile> DefinitionFiles() {
  using namespace EquipmentDefRepository;
  // The name becomes part of a file name: for an environment called Live, the entry is the dynamic
  // path followed by Live.xml.
  const std::string environment = EnvironmentConfig::Instance().environmentName;
  // The position of an entry matters, since files are read in this order. Avatars, clubs and bags
  // name the type whose old definitions are to be removed. Balls, power ups and club sets name
  // none, so look at how their old entries are treated before you move or copy such a line. `Keep`
  // and `Share` are the ready-made receivers; a file whose content goes elsewhere passes a
  // function of its own.
  std::vector<DefinitionFile> files{
      Media<AppConfig>("app.xml", "Loading app config", TakeAppConfig),
      Tablet<MobileConfigVars>(EnvironmentConfig::GetDynamicEnvironmentPath() + environment + ".xml",
                               "Loading app mobile config", MobileConfigRepository::Add),
      Media<AwardConfig>("awards.xml", "Loading awards",
                         [](AwardConfig config) { AwardDefRepository::Replace(config.awardDefs); }),
      EquipmentFile("avatars.xml", "Loading avatars", RemoveAll<AvatarDef>),
      EquipmentFile("clubs.xml", "Loading clubs", RemoveAll<ClubDef>),
      EquipmentFile("bags.xml", "Loading bags", RemoveAll<BagDef>),
      Media<XpConfig>("xp.xml", "Loading xp data", Keep),
      EquipmentFile("balls.xml", "Loading balls"),
      EquipmentFile("PowerUps.xml", "Loading power ups"),
      EquipmentFile("zazuraz.xml", "Loading club sets"),
      Tablet<AvatarAssetConfig>("avatarAssetConfig.xml", "Loading avatar asset config", Share),
      Tablet<AvatarCustomizationConfig>("AvatarCustomizationConfig.xml", "Loading avatar customization config", Share),
      Tablet<ClubAssetConfig>("clubAssetConfig.xml", "Loading club asset config", Keep),
      Tablet<CourseConfig>("SelectCourseData.xml", "Loading course config", Keep),
      Tablet<GameServiceIDsConfig>("GameServiceIdConfig.xml", "Loading game service id config", Keep),
      Media<CourseDifficulties>("CourseDifficulties.xml", "Loading course difficulties", Keep),
      Tablet<FlagAssetConfig>("flagAssetConfig.xml", "Loading flag asset config", Keep),
      Tablet<BallTrailEffectConfig>("ballTrailEffectConfig.xml", "Loading ball trail effect config", Share),
      Tablet<BackdropAssetConfig>(EnvironmentConfig::GetDynamicEnvironmentPath() + "BackdropAssetConfig.xml",
                                  "Loading backdrop asset config", Share),
      Tablet<LowMemoryConfig>("LowMemoryConfig.xml", "Loading low memory config", Keep),
      Tablet<SoundConfig>("Sound.xml", "Loading sound config", Share),
      Media<TargetDefConfig>("targets.xml", "Loading target def config", Keep),
  };
  // Holds a reference to the local list, so it must not outlive this function. The entry is taken
  // by value and moved in.
  const auto add = [&files](DefinitionFile file) { files.push_back(std::move(file)); };
  // `FrontEndCommand::OnRun` sets the language before its chain loads any data, so the player's
  // saved language decides here, not the default.
  const std::string& language = StringTable::LanguageCode();
  // A language without an external file adds no entry, so the length of the list varies and the
  // positions after this one shift by one.
  if (LocalizationLogic::DoesLanguageHaveExternalFile(language)) add(ExternalStrings(language));
  add(Media<PracticePuttingConfig>("practiceputtinggreen.xml", "Loading putting data", Keep));
  add(Tablet<TextureAssetConfig>("textureConfig.xml", "Loading texture config", Keep));
  add(Tablet<SponsorPackAssetConfig>("sponsorPackConfig.xml", "Loading Sponsorpack config", Keep));
  add(Tablet<WinnersCirclePackAssetConfig>("winnersCirclePackConfig.xml", "Loading WinnersCircle config", Keep));
  add(Media<InvitationAwardsConfig>("InvitationAwards.xml", "Loading invitation data", Keep));
  // The gear configuration is read before the gear items that follow.
  add(Media<GearConfig>("Gear.xml", "Loading gear config", GearConfigRepository::Add));
  // This one file replaces two types, packs and items, so both are named for removal.
  add(EquipmentFile("GearItems.xml", "Loading gear items config", RemoveAll<GearPackDef, GearItemDef>));
  // The lambda adapts the call: the parsed definition is bound to the inbox's entity class instead
  // of being stored as a configuration.
  add(Media<SharedGameEntityDef>("GameEntityDef.xml", "Loading game entity config",
                                 [](SharedGameEntityDef def) { ItemInboxServerGameEntity::Bind(def); }));
  // The progression classes receive their definitions through their own `Initialize`, so code that
  // asks them for progress has to wait until these files are read.
  add(Media<PlayerProgression::PlayerProgressionDef>(
      "PlayerMobileProgressionDef.xml", "Loading player progression config", PlayerProgression::Initialize));
  add(Media<FTEProgression::FTEProgressionDef>("FTEProgression.xml", "Loading player progression config",
                                               FTEProgression::Initialize));
  // Once this list is there, `Play` checks the device name from the command line against it. A
  // wrong name is thus reported only after the download.
  add(Tablet<DeviceConfig>("deviceConfig.xml", "Loading device config", Share));
  return files;
}
