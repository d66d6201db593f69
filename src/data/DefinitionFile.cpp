#include "data/DefinitionFile.h"

#include "core/strings/StringTable.h"
#include "core/strings/StringTableConfig.h"

DefinitionFile ExternalStrings(const std::string& language) {
  return {"StringTables/" + language + "/StringTable.xml", DefinitionFile::Store::Tablet, "Loading string config",
          LoadServerAssetsCommand::HandleXml<StringTableConfig>([language](StringTableConfig config) {
            // The player may have chosen another language while the file was on its way.
            if (language == StringTable::LanguageCode()) StringTable::LoadExternal(config);
          })};
}
