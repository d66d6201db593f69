/*
 * Brings the client's data up to date in three stages: the manifests, the configuration files,
 * then the definitions. The manifests come first because Load compares their versions with those
 * in loadedVersions and downloads only what differs. That map belongs to the process, so a later
 * run fetches just the changed files.
 */
#include "data/LoadClientCommand.h"

#include "core/config/EnvironmentConfig.h"
#include "core/config/MobileConfigRepository.h"
#include "data/MediaProvider.h"
#include "data/VersionManifest.h"
#include "shop/equipment/EquipmentFiles.h"

// What was handed over in this process, by path.
static ProcessWide<std::map<std::string, std::string>> loadedVersions;

Routine LoadClientCommand::RunInternal() {
  co_await LoadManifests();
  co_await Load(ConfigurationFiles());
  *leaveBreadcrumbDefault = MobileConfigRepository::Vars().crashReporting.commandsLeaveBreadcrumbs;
  // Has to stand between the manifests, which supply the new versions, and the last Load, which
  // would otherwise skip store files whose own version is unchanged.
  ForgetChangedStoreFiles();
  co_await Load(DefinitionFiles());
}

// The shop's files are loaded together when one of them has changed. Nothing but that is done with the last one.
void LoadClientCommand::ForgetChangedStoreFiles() {
  std::map<std::string, std::string> versions;
  bool isChanged = false;
  for (const char* file : {"balls.xml", "PowerUps.xml", "zazuraz.xml", "BallMappings.xml"}) {
    const auto version = MediaProvider::MediaVersionManifest().GetVersion(file);
    if (!version) continue;
    // A file that was never loaded compares as an empty version, so the first run normally counts
    // as a change as well.
    isChanged |= (*loadedVersions)[file] != *version;
    versions[file] = *version;
  }
  if (!isChanged) return;
  RemoveStoreDefinitions();
  // Without a recorded version, Load fetches a file again. If just balls.xml goes from 3 to 4,
  // PowerUps.xml and zazuraz.xml are forgotten with it. BallMappings.xml is then recorded as
  // loaded, so Load passes over it.
  for (const auto& [file, version] : versions) loadedVersions->erase(file);
  (*loadedVersions)["BallMappings.xml"] = versions["BallMappings.xml"];
}

Routine LoadClientCommand::LoadManifests() {
  const EnvironmentConfig::Media& media = EnvironmentConfig::Instance().media;
  const auto loader = LoadServerAssetsCommand::Create(this);
  const auto add = [&](const std::string& baseUrl, VersionManifest& manifest) {
    // The manifest decides what is downloaded, so a cached old one would hide new versions; the
    // added query parameter avoids that.
    loader->AddParsedXml<VersionManifest>(MediaProvider::AddNoCacheQueryParam(baseUrl + "manifest.xml"),
                                          [&manifest](VersionManifest loaded) { manifest = std::move(loaded); });
  };
  add(media.mediaBaseUrl, MediaProvider::MediaVersionManifest());
  add(media.tabletMediaBaseUrl, MediaProvider::TabletVersionManifest());
  co_await Call(loader);
}

// A file that the manifest doesn't list isn't there: its owner keeps what it has.
Routine LoadClientCommand::Load(std::vector<DefinitionFile> files) {
  const auto loader = LoadServerAssetsCommand::Create(this);
  for (DefinitionFile& file : files) {
    const bool isMedia = file.store == DefinitionFile::Store::Media;
    const auto& manifest = isMedia ? MediaProvider::MediaVersionManifest() : MediaProvider::TabletVersionManifest();
    const auto version = manifest.GetVersion(file.path);
    const auto loaded = loadedVersions->find(file.path);
    if (!version || (loaded != loadedVersions->end() && loaded->second == *version)) continue;

    const std::string packed = EnvironmentConfig::Instance().media.useBinaryXml ? ".bin" : "";
    // Only media files have a packed form. Versions are looked up and recorded under the plain
    // path in either case.
    const std::string url =
        isMedia ? MediaProvider::GetMediaUrl(file.path + packed) : MediaProvider::GetTabletMediaUrl(file.path);
    loader->Add(url, [file, version](const WWWWrapper& reply) {
      const auto fault = file.take(reply);
      // Recorded only when the owner has accepted the reply, so a rejected file counts as not
      // loaded and is requested again.
      if (!fault) (*loadedVersions)[file.path] = *version;
      return fault;
    });
  }
  co_await Call(loader);
}
