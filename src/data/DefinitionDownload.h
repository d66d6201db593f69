#pragma once
#include <map>
#include <vector>

#include "data/DefinitionFile.h"

// Downloads the media servers' manifests, and then only the files whose version has changed since they were last
// loaded.
namespace DefinitionDownload {
Ref<LoadServerAssetsCommand> CreateManifestLoader(BaseCommand* parent, Importance importance = Importance::Needed);
// Skips files that the manifest doesn't list; their owners keep their current data.
Routine Load(Ref<BaseCommand> parent, std::vector<DefinitionFile> files,
             std::function<void(float progress)> onProgress = {});

// Versions loaded in this process, by path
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

// Stores a record by value.
template <class T>
void Keep(T config) {
  T::Instance() = std::move(config);
}

// Stores a record that others may keep pointers to.
template <class T>
void Share(T config) {
  *T::instance = std::make_shared<const T>(std::move(config));
}
}  // namespace DefinitionDownload
