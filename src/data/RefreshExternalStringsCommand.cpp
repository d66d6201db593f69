#include "data/RefreshExternalStringsCommand.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "data/DefinitionFile.h"
#include "data/MediaProvider.h"

Routine RefreshExternalStringsCommand::RunInternal() {
  const std::string language = StringTable::LanguageCode();
  if (StringTable::HasExternalStrings() || !LocalizationLogic::DoesLanguageHaveExternalFile(language)) co_return;
  const DefinitionFile file = ExternalStrings(language);
  const auto loader = LoadServerAssetsCommand::Create(this);
  loader->AddTask(
      {.url = MediaProvider::GetTabletMediaUrl(file.path), .callback = file.take, .attemptText = file.attemptText});
  co_await Call(loader);
}
