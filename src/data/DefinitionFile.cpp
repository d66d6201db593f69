/*
 * Describes the download of a language's string table. The callback keeps its own copy of the
 * language, to compare it with the current one when the file arrives.
 */
#include "data/DefinitionFile.h"

#include "core/strings/StringTable.h"
#include "core/strings/StringTableConfig.h"

DefinitionFile ExternalStrings(const std::string& language) {
  return {"StringTables/" + language + "/StringTable.xml", DefinitionFile::Store::Tablet, "Loading string config",
          LoadServerAssetsCommand::HandleXml<StringTableConfig>([language](StringTableConfig config) {
            // The player may have changed the language during the download.
            if (language == StringTable::LanguageCode()) StringTable::LoadExternal(config);
          })};
}
