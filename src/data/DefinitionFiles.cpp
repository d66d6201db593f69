#include "data/DefinitionFiles.h"

#include "core/config/AppConfig.h"
#include "core/config/EnvironmentConfig.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "core/strings/StringTableConfig.h"
#include "play/world/CourseConfig.h"
#include "play/world/CourseDifficulties.h"
#include "progression/AwardDef.h"
#include "progression/XpConfig.h"
#include "shop/equipment/EquipmentFiles.h"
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
  T::Instance() = std::move(config);
}

static void TakeAppConfig(AppConfig config) {
  BallColorTransformRepository::Replace(config.ballColorTransforms);
  SurfaceDefRepository::Replace(config.surfaceDefs);
  SwingTypeRepository::Replace(config.swingTypeDefs);
  ClubConditionDefRepository::Replace(config.clubConditionDefs);
  GamePlayVars::Instance() = std::move(config.gamePlayVars);
}

std::vector<DefinitionFile> ConfigurationFiles() {
  const std::string environment = EnvironmentConfig::Instance().environmentName;
  return {
      Media<AppConfig>("app.xml", TakeAppConfig),
      Tablet<MobileConfigVars>(EnvironmentConfig::GetDynamicEnvironmentPath() + environment + ".xml",
                               MobileConfigRepository::Add),
  };
}

std::vector<DefinitionFile> DefinitionFiles() {
  std::vector<DefinitionFile> files = EquipmentFiles();
  const auto add = [&](DefinitionFile file) { files.push_back(std::move(file)); };
  add(Media<AwardConfig>("awards.xml", [](AwardConfig config) { AwardDefRepository::Replace(config.awardDefs); }));
  add(Media<XpConfig>("xp.xml", Keep));
  add(Tablet<CourseConfig>("SelectCourseData.xml", Keep));
  add(Media<CourseDifficulties>("CourseDifficulties.xml", Keep));
  const std::string& language = StringTable::LanguageCode();
  if (LocalizationLogic::DoesLanguageHaveExternalFile(language)) {
    add(Tablet<StringTableConfig>("StringTables/" + language + "/StringTable.xml",
                                  [](StringTableConfig config) { StringTable::LoadExternal(config); }));
  }
  add(Media<FTEProgression::FTEProgressionDef>("FTEProgression.xml", FTEProgression::Initialize));
  add(Tablet<DeviceConfig>("deviceConfig.xml", [](DeviceConfig config) {
    *DeviceConfig::instance = std::make_shared<const DeviceConfig>(std::move(config));
  }));
  files.push_back(Tablet<BackdropAssetConfig>(
      EnvironmentConfig::GetDynamicEnvironmentPath() + "BackdropAssetConfig.xml", [](BackdropAssetConfig config) {
        *BackdropAssetConfig::instance = std::make_shared<const BackdropAssetConfig>(std::move(config));
      }));
  return files;
}
