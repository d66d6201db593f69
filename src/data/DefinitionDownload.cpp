/*
 * Creates the downloads of the manifests and of the definition files they list. The manifests go
 * into MediaProvider, where Load looks up the version of each file, so they have to arrive before
 * Load is called. Load compares these versions with loadedVersions, queues the files that differ
 * and waits for the loader.
 */
#include "data/DefinitionDownload.h"

#include "core/config/EnvironmentConfig.h"
#include "data/MediaProvider.h"
#include "data/VersionManifest.h"
#include "net/transport/WWWWrapper.h"

namespace DefinitionDownload {

// Only prepares the loader; the caller has to run it.
Ref<LoadServerAssetsCommand> CreateManifestLoader(BaseCommand* parent, Importance importance) {
  const EnvironmentConfig::Media& media = EnvironmentConfig::Instance().media;
  const auto loader = LoadServerAssetsCommand::Create(parent);
  const auto add = [&](const std::string& baseUrl, VersionManifest& manifest, const char* attemptText) {
    loader->AddTask({.url = MediaProvider::AddNoCacheQueryParam(baseUrl + "manifest.xml"),
                     .callback = LoadServerAssetsCommand::HandleXml<VersionManifest>(
                         [&manifest](VersionManifest loaded) { manifest = std::move(loaded); }),
                     .importance = importance,
                     .attemptText = attemptText});
  };
  add(media.mediaBaseUrl, MediaProvider::MediaVersionManifest(), "Loading media version manifest");
  add(media.tabletMediaBaseUrl, MediaProvider::TabletVersionManifest(), "Loading tablet version manifest");
  return loader;
}

Routine Load(Ref<BaseCommand> parent, std::vector<DefinitionFile> files, std::function<void(float)> onProgress) {
  const auto loader = LoadServerAssetsCommand::Create(parent);
  if (onProgress) loader->onProgress.Add(loader, onProgress);
  for (DefinitionFile& file : files) {
    const bool isMedia = file.store == DefinitionFile::Store::Media;
    const auto& manifest = isMedia ? MediaProvider::MediaVersionManifest() : MediaProvider::TabletVersionManifest();
    const auto version = manifest.GetVersion(file.path);
    // A path seen for the first time gets an empty entry here, which differs from any listed
    // version, so the file is loaded. With "7" loaded, a manifest with "7" skips the file and one
    // with "8" fetches it.
    if (!version || version == (*loadedVersions)[file.path]) continue;

    const auto take = [path = file.path, take = std::move(file.take), version](const WWWWrapper& reply) {
      const auto fault = take(reply);
      // The version is recorded only once the contents have been accepted, so a later Load
      // requests a faulty file again.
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
}  // namespace DefinitionDownload
