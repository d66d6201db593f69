/*
 * Lists the definition files to download and tells where the contents of each go. An entry joins a
 * path at the media or tablet server with a function that takes the parsed record once it has
 * arrived. Records are assigned to their single instance, put behind a shared pointer, or handed
 * to a function of the class that uses them. The paths depend on the environment, and the second
 * list also on the language, both as they are at the time of the call, so a list has to be built
 * again after a change.
 */
#include "data/DefinitionFiles.h"

#include "avatar/AvatarAssetConfig.h"
#include "avatar/AvatarCustomizationConfig.h"
#include "core/config/AppConfig.h"
#include "core/config/EnvironmentConfig.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "core/strings/StringTableConfig.h"
#include "data/TextureAssetConfig.h"
#include "events/WinnersCirclePackAssetConfig.h"
#include "options/LowMemoryConfig.h"
#include "options/SoundConfig.h"
#include "play/game/PracticePuttingConfig.h"
#include "play/shot/BallTrailEffectConfig.h"
#include "play/world/CourseConfig.h"
#include "play/world/CourseDifficulties.h"
#include "play/world/FlagAssetConfig.h"
#include "play/world/TargetDefConfig.h"
#include "progression/AwardDef.h"
#include "progression/PlayerProgression.h"
#include "progression/XpConfig.h"
#include "services/GameServiceIDsConfig.h"
#include "shop/equipment/ClubAssetConfig.h"
#include "shop/equipment/EquipmentFiles.h"
#include "shop/gear/GearConfig.h"
#include "shop/gear/SponsorPackAssetConfig.h"
#include "social/InvitationAwardsConfig.h"
#include "social/inbox/ServerGameEntity.h"
#include "tutorial/FTEProgression.h"
#include "ui/device/DeviceConfig.h"
#include "ui/look/BackdropAssetConfig.h"

template <class T>
static DefinitionFile Media(std::string path, void (*take)(T)) {
  return {std::move(path), DefinitionFile::Store::Media, LoadServerAssetsCommand::HandleXml<T>(take)};
}
template <class T>
static DefinitionFile Tablet(std::string path, void (*take)(T)) {
  return {std::move(path), DefinitionFile::Store::Tablet, LoadServerAssetsCommand::HandleXml<T>(take)};
}

// For records that stand alone.
template <class T>
static void Keep(T config) {
  // Assigns to the existing record, so references to the record itself see the new values, but
  // pointers to its strings or list elements may not survive. Records whose parts are held
  // elsewhere need Share, which leaves the old record to its holders.
  T::Instance() = std::move(config);
}

// For those that others keep referring to.
template <class T>
static void Share(T config) {
  *T::instance = std::make_shared<const T>(std::move(config));
}

// Splits the file among its users: each list replaces the contents of one repository, and the
// remaining variables become the current GamePlayVars. The config is this function's own copy, so
// its parts can be moved out.
static void TakeAppConfig(AppConfig config) {
  BallColorTransformRepository::Replace(config.ballColorTransforms);
  SurfaceDefRepository::Replace(config.surfaceDefs);
  SwingTypeRepository::Replace(config.swingTypeDefs);
  ClubConditionDefRepository::Replace(config.clubConditionDefs);
  GamePlayVars::Instance() = std::move(config.gamePlayVars);
}

// The second file is chosen by the environment's name, so each environment can have its own
// variables.
std::vector<DefinitionFile> ConfigurationFiles() {
  const std::string environment = EnvironmentConfig::Instance().environmentName;
  return {
      Media<AppConfig>("app.xml", TakeAppConfig),
      Tablet<MobileConfigVars>(EnvironmentConfig::GetDynamicEnvironmentPath() + environment + ".xml",
                               MobileConfigRepository::Add),
  };
}

DefinitionFile ExternalStrings(const std::string& language) {
  return Tablet<StringTableConfig>("StringTables/" + language + "/StringTable.xml",
                                   [](StringTableConfig config) { StringTable::LoadExternal(config); });
}

// Starts with the equipment's files and appends the others. A new definition needs a line here,
// with the server that holds it and the function that takes it.
std::vector<DefinitionFile> DefinitionFiles() {
  std::vector<DefinitionFile> files = EquipmentFiles();
  const auto add = [&](DefinitionFile file) { files.push_back(std::move(file)); };
  // Only the list inside the record is kept. The lambdas here can't capture anything, because they
  // are passed as plain function pointers.
  add(Media<AwardConfig>("awards.xml", [](AwardConfig config) { AwardDefRepository::Replace(config.awardDefs); }));
  // The record type has to be written out: it selects the right instance of Keep or Share, and
  // couldn't be deduced from the bare name of a template.
  add(Media<XpConfig>("xp.xml", Keep));
  // Whoever still holds the previous config keeps it alive through the shared pointer; only new
  // readers of the instance get this one.
  add(Tablet<AvatarAssetConfig>("avatarAssetConfig.xml", Share));
  add(Tablet<AvatarCustomizationConfig>("AvatarCustomizationConfig.xml", Share));
  add(Tablet<ClubAssetConfig>("clubAssetConfig.xml", Keep));
  add(Tablet<CourseConfig>("SelectCourseData.xml", Keep));
  add(Tablet<GameServiceIDsConfig>("GameServiceIdConfig.xml", Keep));
  add(Media<CourseDifficulties>("CourseDifficulties.xml", Keep));
  add(Tablet<FlagAssetConfig>("flagAssetConfig.xml", Keep));
  add(Tablet<BallTrailEffectConfig>("ballTrailEffectConfig.xml", Share));
  // This path includes the environment's folder, unlike those of its neighbours.
  add(Tablet<BackdropAssetConfig>(EnvironmentConfig::GetDynamicEnvironmentPath() + "BackdropAssetConfig.xml", Share));
  add(Tablet<LowMemoryConfig>("LowMemoryConfig.xml", Keep));
  add(Tablet<SoundConfig>("Sound.xml", Share));
  add(Media<TargetDefConfig>("targets.xml", Keep));
  const std::string& language = StringTable::LanguageCode();
  // Languages without an external file add no entry, so nothing is requested for them.
  if (LocalizationLogic::DoesLanguageHaveExternalFile(language)) add(ExternalStrings(language));
  add(Media<PracticePuttingConfig>("practiceputtinggreen.xml", Keep));
  add(Tablet<TextureAssetConfig>("textureConfig.xml", Keep));
  add(Tablet<SponsorPackAssetConfig>("sponsorPackConfig.xml", Keep));
  add(Tablet<WinnersCirclePackAssetConfig>("winnersCirclePackConfig.xml", Keep));
  add(Media<InvitationAwardsConfig>("InvitationAwards.xml", Keep));
  // Goes through Add instead of Keep, so GearConfigRepository decides how the new config joins
  // what it has.
  add(Media<GearConfig>("Gear.xml", GearConfigRepository::Add));
  add(Media<SharedGameEntityDef>("GameEntityDef.xml",
                                 [](SharedGameEntityDef def) { ItemInboxServerGameEntity::Bind(def); }));
  // Progression definitions go to the Initialize functions of their classes, which take the whole
  // record.
  add(Media<PlayerProgression::PlayerProgressionDef>("PlayerMobileProgressionDef.xml", PlayerProgression::Initialize));
  add(Media<FTEProgression::FTEProgressionDef>("FTEProgression.xml", FTEProgression::Initialize));
  add(Tablet<DeviceConfig>("deviceConfig.xml", Share));
  return files;
}
