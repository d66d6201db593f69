#include "data/RefreshExternalStringsCommand.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "data/DefinitionFile.h"
#include "data/MediaProvider.h"
#include "data/VersionManifest.h"

Routine RefreshExternalStringsCommand::RunIfMissing(Ref<BaseCommand> parent) {
  const std::string path = ExternalStrings(StringTable::LanguageCode()).path;
  if (StringTable::HasExternalStrings() || !MediaProvider::TabletVersionManifest().GetVersion(path)) co_return;
  co_await Call(Create(parent));
}

Routine RefreshExternalStringsCommand::RunInternal() {
  const std::string language = StringTable::LanguageCode();
  if (!LocalizationLogic::DoesLanguageHaveExternalFile(language)) co_return;
  const DefinitionFile file = ExternalStrings(language);
  const auto loader = LoadServerAssetsCommand::Create(this);
  loader->AddTask({.url = MediaProvider::GetTabletMediaUrl(file.path),
                   .callback = file.take,
                   .importance = Importance::Declinable,  // the packaged texts do
                   .attemptText = file.attemptText});
  co_await Call(loader);
}
