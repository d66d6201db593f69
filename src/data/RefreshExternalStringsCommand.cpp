/*
 * Downloads the text file of the current language from the tablet media server and hands it to the
 * definition file's own reader. Callers can wait for it or let it run alongside; both ways first
 * check that it is needed.
 */
#include "data/RefreshExternalStringsCommand.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "data/DefinitionFile.h"
#include "data/MediaProvider.h"
#include "data/VersionManifest.h"

static bool AreMissing() {
  const std::string path = ExternalStrings(StringTable::LanguageCode()).path;
  // A file without a version in the tablet manifest doesn't count as missing, so the manifest must
  // be filled before this check.
  return !StringTable::HasExternalStrings() && MediaProvider::TabletVersionManifest().GetVersion(path);
}
Routine RefreshExternalStringsCommand::RunIfMissing(Ref<BaseCommand> parent, Importance importance) {
  if (!AreMissing()) co_return;
  const auto command = Create(parent);
  // Must be set before the command runs, as `RunInternal` copies it into the download task.
  command->importance = importance;
  co_await Call(command);
}
void RefreshExternalStringsCommand::FetchIfMissing(BaseCommand* parent) {
  if (!AreMissing()) return;
  const auto command = Create(parent);
  command->importance = Importance::Decoration;
  command->RunAndDestroy();
}

Routine RefreshExternalStringsCommand::RunInternal() {
  const std::string language = StringTable::LanguageCode();
  // Languages without an external file finish here without a download.
  if (!LocalizationLogic::DoesLanguageHaveExternalFile(language)) co_return;
  const DefinitionFile file = ExternalStrings(language);
  const auto loader = LoadServerAssetsCommand::Create(this);
  loader->AddTask({.url = MediaProvider::GetTabletMediaUrl(file.path),
                   .callback = file.take,
                   .importance = importance,
                   .attemptText = file.attemptText});
  co_await Call(loader);
}
