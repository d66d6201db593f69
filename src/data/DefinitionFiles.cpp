#include "data/DefinitionFiles.h"

#include "core/config/AppConfig.h"
#include "core/config/EnvironmentConfig.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "core/strings/StringTableConfig.h"
#include "play/world/CourseDifficulties.h"
#include "shop/equipment/EquipmentFiles.h"
#include "ui/device/DeviceConfig.h"

template <class T>
static DefinitionFile Media(std::string path, void (*take)(T)) {
  return {std::move(path), DefinitionFile::Store::Media, LoadServerAssetsCommand::HandleXml<T>(take)};
}
template <class T>
static DefinitionFile Tablet(std::string path, void (*take)(T)) {
  return {std::move(path), DefinitionFile::Store::Tablet, LoadServerAssetsCommand::HandleXml<T>(take)};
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
  files.push_back(Media<CourseDifficulties>(
      "CourseDifficulties.xml", [](CourseDifficulties config) { CourseDifficulties::Instance() = std::move(config); }));
  const std::string& language = StringTable::LanguageCode();
  if (LocalizationLogic::DoesLanguageHaveExternalFile(language)) {
    files.push_back(Tablet<StringTableConfig>("StringTables/" + language + "/StringTable.xml",
                                              [](StringTableConfig config) { StringTable::LoadExternal(config); }));
  }
  files.push_back(Tablet<DeviceConfig>("deviceConfig.xml", [](DeviceConfig config) {
    *DeviceConfig::instance = std::make_shared<const DeviceConfig>(std::move(config));
  }));
  return files;
}
