#include "app/start/LoadClientCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "data/DefinitionDownload.h"
#include "data/MediaProvider.h"
#include "data/VersionManifest.h"
#include "engine/web/WebCache.h"
#include "shop/equipment/EquipmentFiles.h"

// If one of the store's files has changed, all are loaded again. "BallMappings.xml" is never loaded, so while the
// server lists it, the others are loaded every time.
static void ForgetChangedStoreFiles() {
  using DefinitionDownload::loadedVersions;
  static constexpr const char* storeFiles[] = {"balls.xml", "PowerUps.xml", "zazuraz.xml", "BallMappings.xml"};
  const VersionManifest& manifest = MediaProvider::MediaVersionManifest();
  const auto isUnchanged = [&](const char* file) { return (*loadedVersions)[file] == manifest.GetVersion(file); };
  if (std::ranges::all_of(storeFiles, isUnchanged)) return;
  RemoveStoreDefinitions();
  for (const char* file : storeFiles) loadedVersions->erase(file);
}

void LoadClientCommand::ShowProgress(float progress) {
  if (titlePanel) titlePanel->ShowLoading(progress);
}

Routine LoadClientCommand::RunInternal() {
  const Ref<BaseCommand> self(this);
  ShowProgress(0);
  if (manifests) co_await manifests->Wait();
  const bool areManifestsThere = manifests && manifests->result == LoadServerAssetsCommand::Result::Success;
  if (!areManifestsThere) co_await Call(DefinitionDownload::CreateManifestLoader(this));
  ForgetChangedStoreFiles();
  if (!StringTable::HasExternalStrings()) {
    DefinitionDownload::loadedVersions->erase(ExternalStrings(StringTable::LanguageCode()).path);
  }
  co_await DefinitionDownload::Load(self, DefinitionFiles(), [this](float progress) { ShowProgress(progress); });
  ShowProgress(1);

  const MobileConfigVars& config = MobileConfigRepository::Vars();
  *leaveBreadcrumbDefault = config.crashReporting.commandsLeaveBreadcrumbs;
  const auto& cache = config.cacheManagerSettings;
  if (cache.isEnabled) {
    WebCache::SetLimits(cache.rotateFolderSize, cache.cacheSize);
  } else {
    WebCache::SetLimits(0, 0);
  }
}
