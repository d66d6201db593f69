#pragma once
#include "engine/data/XmlFields.h"

class BaseCommand;
class LoadServerAssetsCommand;

// The countries that players can come from: "countries.xml". Loaded by the first screen that needs them.
struct CountryConfig {
  static constexpr const char* XmlName = "countries";
  static constexpr const char* usCountryLetterCode = "USA";  // players from there also choose a state

  struct State {
    std::string name, abbreviation;
    void Fields(XmlFields& f);
  };
  struct Country {
    std::string name, abbreviation;
    std::vector<State> states;
    void Fields(XmlFields& f);
  };
  std::vector<Country> countries;  // empty until loaded
  void Fields(XmlFields& f) { f.List(nullptr, "country", countries); }

  static CountryConfig& Instance();
  static void AddTask(LoadServerAssetsCommand& loader);  // adds nothing if they are loaded
  static Routine Load(Ref<BaseCommand> parent);

  // Ignore the case. They return null and log a warning if the country is unknown.
  static const Country* FindCountryByCode(const std::string& code);
  static const Country* FindCountryByName(const std::string& name);
};

// The colours of the countries' flags: "CountryColors.xml".
struct CountryColorsConfig {
  static constexpr const char* XmlName = "countryColors";

  struct CountryColor {
    std::string name, countryCode;
    std::vector<std::string> colors;
    void Fields(XmlFields& f);
  };
  std::vector<CountryColor> countryColors;  // empty until loaded
  void Fields(XmlFields& f) { f.List(nullptr, "country", countryColors); }

  static CountryColorsConfig& Instance();
  static void AddTask(LoadServerAssetsCommand& loader);

  static const CountryColor* FindCountryByCode(const std::string& code);
  static const CountryColor* FindCountryByName(const std::string& name);
};
