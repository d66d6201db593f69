#include "app/start/LoadClientCommand.h"

#include "core/config/EnvironmentConfig.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/VersionManifest.h"
#include "shop/equipment/EquipmentFiles.h"

// What was handed over in this process, by path.
using Version = std::optional<std::string>;
static ProcessWide<std::map<std::string, Version>> loadedVersions;

// The shop's files are loaded together when one of them has changed. Nothing is done with the last one, so that the
// others come anew each time while the server has it.
static void ForgetChangedStoreFiles() {
  static constexpr const char* storeFiles[] = {"balls.xml", "PowerUps.xml", "zazuraz.xml", "BallMappings.xml"};
  const VersionManifest& manifest = MediaProvider::MediaVersionManifest();
  const auto isUnchanged = [&](const char* file) { return (*loadedVersions)[file] == manifest.GetVersion(file); };
  if (std::ranges::all_of(storeFiles, isUnchanged)) return;
  RemoveStoreDefinitions();
  for (const char* file : storeFiles) loadedVersions->erase(file);
}

Routine LoadClientCommand::RunInternal() {
  co_await LoadManifests();
  co_await Load(ConfigurationFiles());
  *leaveBreadcrumbDefault = MobileConfigRepository::Vars().crashReporting.commandsLeaveBreadcrumbs;
  ForgetChangedStoreFiles();
  if (!StringTable::HasExternalStrings()) loadedVersions->erase(ExternalStrings(StringTable::LanguageCode()).path);
  co_await Load(DefinitionFiles());
}

Routine LoadClientCommand::LoadManifests() {
  const EnvironmentConfig::Media& media = EnvironmentConfig::Instance().media;
  const auto loader = LoadServerAssetsCommand::Create(this);
  const auto add = [&](const std::string& baseUrl, VersionManifest& manifest, const char* attemptText) {
    loader->AddTask({.url = MediaProvider::AddNoCacheQueryParam(baseUrl + "manifest.xml"),
                     .callback = LoadServerAssetsCommand::HandleXml<VersionManifest>(
                         [&manifest](VersionManifest loaded) { manifest = std::move(loaded); }),
                     .attemptText = attemptText});
  };
  add(media.mediaBaseUrl, MediaProvider::MediaVersionManifest(), "Loading media version manifest");
  add(media.tabletMediaBaseUrl, MediaProvider::TabletVersionManifest(), "Loading tablet version manifest");
  co_await Call(loader);
}

// A file that the manifest doesn't list isn't there: its owner keeps what it has.
Routine LoadClientCommand::Load(std::vector<DefinitionFile> files) {
  const auto loader = LoadServerAssetsCommand::Create(this);
  for (DefinitionFile& file : files) {
    const bool isMedia = file.store == DefinitionFile::Store::Media;
    const auto& manifest = isMedia ? MediaProvider::MediaVersionManifest() : MediaProvider::TabletVersionManifest();
    const Version version = manifest.GetVersion(file.path);
    if (!version || version == (*loadedVersions)[file.path]) continue;

    const auto take = [path = file.path, take = std::move(file.take), version](const WWWWrapper& reply) {
      const auto fault = take(reply);
      if (!fault) (*loadedVersions)[path] = version;
      return fault;
    };
    loader->AddTask({.url = isMedia ? MediaProvider::GetMediaUrl(MediaProvider::GetDefinitionPath(file.path))
                                    : MediaProvider::GetTabletMediaUrl(file.path),
                     .callback = take,
                     .attemptText = file.attemptText});
  }
  co_await Call(loader);
}
