/*
 * Checks the text tables against each other and against the places that name a text. TextsOf
 * gathers one language's tables into a map by way of ReadWhole and Add. Four tests then pull keys
 * out of configuration, panels or source code, by pattern in KeysIn or by plain search in
 * AddKeysBehind, and look them up in the English map. English is enough there because the first
 * test demands the same keys in French, Spanish and German. The last two tests work on separate
 * lists of translations and look up whole English sentences instead of keys.
 */
#include <fstream>
#include <gmock/gmock.h>
#include <iterator>
#include <pugixml.hpp>
#include <regex>
#include <set>

#include "Paths.h"
#include "core/strings/StringTableConfig.h"
#include "engine/data/XmlFields.h"

// All languages must have the same text keys, and all references to texts must be valid.

namespace {
using Texts = std::map<std::string, std::string>;

const std::filesystem::path tables = sourceFolder / "resources/Config/StringTables";
const std::filesystem::path downloaded = sourceFolder / "sample/tablet/StringTables";

// A file that cannot be opened fails the test but does not stop it: the caller gets an empty
// string and goes on.
std::string ReadWhole(const std::filesystem::path& file) {
  std::ifstream stream(file, std::ios::binary);
  EXPECT_TRUE(stream) << file;
  return {std::istreambuf_iterator<char>(stream), {}};
}

// One map collects all files of a language, so a key that two files share is caught here. emplace
// keeps the first text and reports the second as a duplicate.
void Add(Texts& texts, const std::filesystem::path& file) {
  for (const auto& [id, text] : ParseXml<StringTableConfig>(ReadWhole(file)).strings) {
    EXPECT_TRUE(texts.emplace(id, text).second) << id << " is defined twice, again in " << file;
    EXPECT_NE(text, "") << id << " in " << file;
  }
}

// A language's packaged and downloaded texts, without those of its base language.
Texts TextsOf(const std::string& language) {
  Texts texts;
  Add(texts, tables / language / "strings.xml");
  // The main table is parsed a second time for its list of further files, which are named there
  // without ".xml". Only this list is followed; lists inside the further files are not read.
  for (const auto& file : ParseXml<StringTableConfig>(ReadWhole(tables / language / "strings.xml")).additionalFiles) {
    Add(texts, tables / language / (file.text + ".xml"));
  }
  Add(texts, downloaded / language / "StringTable.xml");
  return texts;
}

// The placeholders of a text: "{0}", "#{name}" and "{{name}}".
std::multiset<std::string> GapsOf(const std::string& text) {
  static const std::regex gap(R"(\{\{\w+\}\}|#\{\w+\}|\{\d[^}]*\})");
  std::multiset<std::string> gaps;
  // Spares texts without a brace the much slower regular expression.
  if (text.find('{') == text.npos) return gaps;
  for (std::sregex_iterator at(text.begin(), text.end(), gap), end; at != end; ++at) gaps.insert(at->str());
  return gaps;
}

// Returns what the first group of the pattern captured, each key once. The pattern therefore needs
// a group around the key.
std::set<std::string> KeysIn(const std::string& text, const char* pattern) {
  const std::regex key(pattern);
  std::set<std::string> keys;
  for (std::sregex_iterator at(text.begin(), text.end(), key), end; at != end; ++at) keys.insert(at->str(1));
  return keys;
}
// Adds the string literals right after `opening`, but not prefixes that the code completes.
void AddKeysBehind(std::set<std::string>& keys, const std::string& code, std::string_view opening) {
  for (auto at = code.find(opening); at != code.npos; at = code.find(opening, at)) {
    at += opening.size();
    const auto end = code.find('"', at);
    // A literal counts as a whole key only if a comma, parenthesis or brace directly follows its
    // closing quote. GetString("Lie." + id) has a space there and is skipped, while
    // GetString("Menu.Title") gives Menu.Title. If the quote is the last character, code[end + 1]
    // is the string's terminating null, which matches none of the three.
    if (end != code.npos && std::string_view(",)}").find(code[end + 1]) != std::string_view::npos) {
      keys.insert(code.substr(at, end - at));
    }
  }
}
}  // namespace

TEST(Texts, HaveTheSameKeysAndPlaceholdersInAllLanguages) {
  const Texts english = TextsOf("en");
  // Without this floor, tables that failed to load would leave the loops below with nothing to
  // compare and the test would pass.
  ASSERT_GT(english.size(), 2000);
  for (const std::string language : {"fr", "es", "de"}) {
    const Texts translated = TextsOf(language);
    // The comparison needs both directions: this loop finds keys that only the translation has,
    // the next one finds keys that it lacks.
    for (const auto& [id, text] : translated) EXPECT_TRUE(english.contains(id)) << id << " is only in " << language;
    for (const auto& [id, text] : english) {
      const auto found = translated.find(id);
      if (found == translated.end()) {
        ADD_FAILURE() << id << " is missing in " << language;
      } else {
        EXPECT_EQ(GapsOf(found->second), GapsOf(text)) << id << " in " << language;
      }
    }
  }
}

TEST(Texts, NamedByOtherFilesExist) {
  const Texts texts = TextsOf("en");
  // An empty set is a failure too. Otherwise a renamed attribute would stop the pattern from
  // matching and the check would silently test nothing.
  const auto expectAll = [&](const std::set<std::string>& keys, const std::string& where) {
    EXPECT_FALSE(keys.empty()) << where;
    for (const auto& key : keys) EXPECT_TRUE(texts.contains(key)) << key << " in " << where;
  };
  std::string all;
  // The texts are joined so that one search covers them all. References between texts have the
  // form "${key}"; having none is allowed here, so expectAll is not used.
  for (const auto& [id, text] : texts) all += text + '\n';
  for (const auto& key : KeysIn(all, R"(\$\{([^}]+)\})")) EXPECT_TRUE(texts.contains(key)) << key << " in a text";
  expectAll(KeysIn(ReadWhole(sourceFolder / "resources/Config/errorDialogConfig.xml"), R"(\$\{([^}]+)\})"),
            "error dialogs");
  // The delimiter x is needed because the pattern itself contains )", which would end a plain raw
  // string. The leading space keeps attributes whose names merely end in "text" from matching.
  expectAll(KeysIn(ReadWhole(sourceFolder / "resources/loginErrorConfig.xml"), R"x( text="([^"]+)")x"),
            "sign-in errors");
  expectAll(KeysIn(ReadWhole(sourceFolder / "resources/FTE/CaddyTips.xml"), R"x( stringId="([^"]+)")x"), "caddie tips");
  expectAll(KeysIn(ReadWhole(sourceFolder / "sample/tablet/AvatarCustomizationConfig.xml"), R"x( name="([^"]+)")x"),
            "avatar");
}

// The client builds the keys of these texts from ids.
TEST(Texts, OfDefinitionsExist) {
  const Texts texts = TextsOf("en");
  // Each row names a file, a pattern that captures the ids, and the keys built from an id, with
  // "@" marking its place. A goal with the id "abc" needs the text "Goal.Name.abc".
  const struct {
    const char *file, *id;
    std::vector<std::string> keys;
  } named[] = {
      {"media/app.xml", R"x(lieLabel="([^"]+)")x", {"Lie.@"}},
      {"media/goals.xml", R"x(<goal id="([^"]+)")x", {"Goal.Name.@"}},
      {"media/CountryClubGoals.xml", R"x(<goal id="([^"]+)")x", {"Goal.Name.@"}},
      {"media/Gear.xml", R"x(<gearDef code="([^"]+)")x", {"Gear_@_Name_Vovi", "Gear_@_Name_Zori"}},
      {"media/Gear.xml", R"x(<sponsorDef [^>]*code="([^"]+)")x", {"Sponsor_@_Description"}},
      {"media/Gear.xml", R"x(<assetId>([^<]+)<)x", {"@"}},
      {"media/achievements.xml", R"x(<achievement id="([^"]+)")x", {"Achievement.Name.@", "Achievement.Description.@"}},
      {"media/awards.xml", R"x(<awardDef id="([^"]+)")x", {"Award_@_Name", "Award_@_Desc"}},
  };
  for (const auto& [file, pattern, keys] : named) {
    const auto ids = KeysIn(ReadWhole(sourceFolder / "sample" / file), pattern);
    EXPECT_FALSE(ids.empty()) << pattern << " in " << file;
    for (const auto& id : ids) {
      // The key is copied because the replacement changes it, and the row's template is needed
      // again for the next id.
      for (std::string key : keys) {
        // Only the first "@" is replaced, and a template without one would make replace throw
        // std::out_of_range.
        key.replace(key.find('@'), 1, id);
        EXPECT_TRUE(texts.contains(key)) << key << ", for " << id << " of " << file;
      }
    }
  }
}

TEST(Texts, NamedByPanelsExist) {
  const Texts texts = TextsOf("en");
  // In the pattern below, a space or dot must precede "key", so "title.key" matches but "hotkey"
  // does not. From "{title|Menu.Title}" it captures the default, Menu.Title.
  for (const auto& entry : std::filesystem::recursive_directory_iterator(sourceFolder / "resources/Panels")) {
    if (entry.path().extension() != ".xml") continue;
    // A template that others use may take its key as "{parameter|default}".
    for (const auto& key : KeysIn(ReadWhole(entry.path()), R"x([ .]key="(?:\{\w+\|)?([^"}]+)\}?")x")) {
      EXPECT_TRUE(texts.contains(key)) << key << " in " << entry.path();
    }
  }
}

TEST(Texts, NamedByTheCodeExist) {
  const Texts texts = TextsOf("en");
  for (const auto& entry : std::filesystem::recursive_directory_iterator(sourceFolder / "src")) {
    if (entry.path().extension() != ".cpp" && entry.path().extension() != ".h") continue;
    const std::string code = ReadWhole(entry.path());
    std::set<std::string> keys;
    // Each function needs its own entry, since "GetExpandedString(" does not contain "GetString(".
    for (const char* opening : {"GetString(\"", "GetExpandedString(\"", "GetFormattedString(\""}) {
      AddKeysBehind(keys, code, opening);
    }
    // In this one header, literals directly behind an opening brace are taken as keys as well.
    if (entry.path().filename() == "ZuzuStrings.h") AddKeysBehind(keys, code, "{\"");
    for (const auto& key : keys) EXPECT_TRUE(texts.contains(key)) << key << " in " << entry.path();
  }
}

TEST(Texts, OfTheWebPagesAreTranslated) {
  pugi::xml_document texts;
  texts.load_file((sourceFolder / "sample/server/pages.xml").c_str());
  std::set<std::string> known;
  for (const auto text : texts.first_child().children()) {
    // The English text itself is the key of this list. A language whose element is missing reads
    // as an empty string, so the check below catches both a missing and an empty translation.
    known.insert(text.attribute("en").value());
    for (const char* language : {"de", "fr", "es"})
      EXPECT_STRNE(text.child_value(language), "") << text.attribute("en");
  }
  for (const auto& file : std::filesystem::directory_iterator(sourceFolder / "sample/pages")) {
    if (file.path().extension() != ".html") continue;
    // Takes the text between two tags if it has a space and ends in a small letter, a period or a
    // question mark: "Sign in" is checked, "OK" and "Level 3" are not. Excluding braces and "@"
    // leaves out style rules, scripts and filled-in values.
    for (const auto& text : KeysIn(ReadWhole(file.path()), R"x(>([^<>{}@]* [^<>{}@]*[a-z.?])<)x")) {
      EXPECT_TRUE(known.contains(text)) << text << " in " << file.path().filename();
    }
  }
}

// The texts for players in the local server's data, except for names.
TEST(Texts, OfTheServerAreTranslated) {
  pugi::xml_document texts;
  texts.load_file((sourceFolder / "sample/server/texts.xml").c_str());
  std::set<std::string> known;
  for (const auto text : texts.first_child().children()) {
    const std::string english = text.attribute("en").value();
    // "{}" stands for a number, and both sides are brought to the same digit: "Win {} coins" is
    // stored as "Win 3 coins", and "Win 250 coins" in the data becomes the same below.
    known.insert(std::regex_replace(english, std::regex(R"(\{\})"), "3"));
    for (const char* language : {"de", "fr", "es"}) EXPECT_STRNE(text.child_value(language), "") << english;
  }

  const std::set<std::string> read = {"Description",  "DisplayText", "Body",       "Content",   "LinkText",
                                      "TextHeadline", "TextBody",    "TextButton", "PromoName", "Text"};
  int found = 0;
  for (const auto& file : std::filesystem::recursive_directory_iterator(sourceFolder / "sample/server")) {
    pugi::xml_document document;
    if (file.path().extension() != ".xml" || !document.load_file(file.path().c_str())) continue;
    const auto expectKnown = [&](const std::string& name, const std::string& text) {
      // Values without a space are passed over, so single words and codes under these names need
      // no translation.
      if (!read.contains(name) || text.find(' ') == text.npos) return;
      ++found;
      const std::string withAnyNumber = std::regex_replace(text, std::regex("[0-9]+"), "3");
      // The unchanged text is tried as well, because an English text with a fixed number, such as
      // "Play 18 holes", is stored with its 18.
      EXPECT_TRUE(known.contains(text) || known.contains(withAnyNumber)) << text << " in " << file.path().filename();
    };
    for (const auto& node : document.select_nodes("//*")) {
      expectKnown(node.node().name(), node.node().child_value());
      for (const auto attribute : node.node().attributes()) expectKnown(attribute.name(), attribute.value());
    }
  }
  // Guards against a change of names or folders that would leave almost nothing to check.
  EXPECT_GT(found, 60);
}
