/*
 * Reads the country lists from XML and looks up their entries by name or code. Each config is one
 * shared instance; its `AddTask` queues the file only while the list is empty, and the parsed
 * result then replaces the instance as a whole. Lookups before that find nothing, so callers must
 * load first and still handle null.
 */
#include "options/language/CountryConfig.h"

#include <algorithm>

#include "core/commands/BaseCommand.h"
#include "core/logging/DebugUtils.h"
#include "data/Downloaded.h"
#include "data/LoadServerAssetsCommand.h"
#include "data/MediaProvider.h"
#include "engine/data/Text.h"

CountryConfig& CountryConfig::Instance() { return Downloaded<CountryConfig>(); }
CountryColorsConfig& CountryColorsConfig::Instance() { return Downloaded<CountryColorsConfig>(); }

void CountryConfig::State::Fields(XmlFields& f) {
  f.Attribute("name", name);
  f.Attribute("abbreviation", abbreviation);
}
void CountryConfig::Country::Fields(XmlFields& f) {
  f.Attribute("name", name);
  f.Attribute("abbreviation", abbreviation);
  f.List(nullptr, "state", states);
}
void CountryColorsConfig::CountryColor::Fields(XmlFields& f) {
  f.Attribute("name", name);
  f.Attribute("countryCode", countryCode);
  f.List(nullptr, "colors", colors);
}

// The file is parsed into a separate config and moved into the shared instance when the loader
// hands it over. That replaces the vectors, so pointers from earlier lookups must not be kept
// across it.
template <class Config>
static void Load(LoadServerAssetsCommand& loader, const char* file) {
  loader.AddParsedXml<Config>(MediaProvider::GetMediaUrl(MediaProvider::GetDefinitionPath(file)),
                              [](Config config) { Config::Instance() = std::move(config); });
}
void CountryConfig::AddTask(LoadServerAssetsCommand& loader) {
  if (Instance().countries.empty()) Load<CountryConfig>(loader, "countries.xml");
}
Routine CountryConfig::Load(Ref<BaseCommand> parent) {
  // Once the countries are there, this ends without creating a loader, so no progress is shown.
  if (!Instance().countries.empty()) co_return;
  const auto loader = LoadServerAssetsCommand::Create(parent);
  AddTask(*loader);
  loader->showProgress = true;
  co_await Call(loader);
}
void CountryColorsConfig::AddTask(LoadServerAssetsCommand& loader) {
  if (Instance().countryColors.empty()) Load<CountryColorsConfig>(loader, "CountryColors.xml");
}

// Searches either list from the front, comparing the field that `member` points to, so one
// function serves names and codes of both configs. With duplicates the first entry wins. The
// result points into the vector and isn't a copy.
template <class Country>
static const Country* Find(const std::vector<Country>& countries, std::string Country::* member,
                           const std::string& wanted, const char* what) {
  const auto found = std::ranges::find_if(
      countries, [&](const Country& country) { return EqualsIgnoringCase(country.*member, wanted); });
  if (found != countries.end()) return &*found;
  // An empty list gets its own message, which tells a config that isn't loaded from a country that
  // isn't in it.
  DebugUtils::LogWarning(countries.empty() ? "No country config exists" : what + wanted);
  return nullptr;
}
static constexpr const char *noCode = "Unable to find country code for :", *noName = "Unable to find country for :";

const CountryConfig::Country* CountryConfig::FindCountryByCode(const std::string& code) {
  return Find(Instance().countries, &Country::abbreviation, code, noCode);
}
const CountryConfig::Country* CountryConfig::FindCountryByName(const std::string& name) {
  return Find(Instance().countries, &Country::name, name, noName);
}
const CountryColorsConfig::CountryColor* CountryColorsConfig::FindCountryByCode(const std::string& code) {
  return Find(Instance().countryColors, &CountryColor::countryCode, code, noCode);
}
const CountryColorsConfig::CountryColor* CountryColorsConfig::FindCountryByName(const std::string& name) {
  return Find(Instance().countryColors, &CountryColor::name, name, noName);
}
