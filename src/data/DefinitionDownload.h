#pragma once
#include <map>
#include <vector>

#include "data/DefinitionFile.h"

// Fetches the media servers' manifests, and then only those files whose version is another than the one last taken.
namespace DefinitionDownload {
Ref<LoadServerAssetsCommand> CreateManifestLoader(BaseCommand* parent, Importance importance = Importance::Needed);
// A file that the manifest doesn't list isn't there: its owner keeps what it has.
Routine Load(Ref<BaseCommand> parent, std::vector<DefinitionFile> files,
             std::function<void(float progress)> onProgress = {});

// What was handed over in this process, by path.
inline ProcessWide<std::map<std::string, std::optional<std::string>>> loadedVersions;

template <class T>
DefinitionFile Media(std::string path, std::string attemptText, void (*take)(T)) {
  return {std::move(path), DefinitionFile::Store::Media, std::move(attemptText),
          LoadServerAssetsCommand::HandleXml<T>(take)};
}
template <class T>
DefinitionFile Tablet(std::string path, std::string attemptText, void (*take)(T)) {
  return {std::move(path), DefinitionFile::Store::Tablet, std::move(attemptText),
          LoadServerAssetsCommand::HandleXml<T>(take)};
}

// For records that stand alone.
template <class T>
void Keep(T config) {
  T::Instance() = std::move(config);
}

// For those that others keep referring to.
template <class T>
void Share(T config) {
  *T::instance = std::make_shared<const T>(std::move(config));
}
}  // namespace DefinitionDownload
