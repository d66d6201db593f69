#include "data/RefreshExternalStringsCommand.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "data/DefinitionFiles.h"
#include "data/MediaProvider.h"

Routine RefreshExternalStringsCommand::RunInternal() {
  const std::string language = StringTable::LanguageCode();
  if (!LocalizationLogic::DoesLanguageHaveExternalFile(language)) co_return;
  const DefinitionFile file = ExternalStrings(language);
  const auto loader = LoadServerAssetsCommand::Create(this);
  loader->Add(MediaProvider::GetTabletMediaUrl(file.path), file.take);
  co_await Call(loader);
}
