#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "options/language/CountryConfig.h"
#include "ui/BasePanel.h"

class ClickListener;

struct SelectCountryFlagEntry final : TemplateParts {
  Part<Label> countryLabel{this, "countryLabel"};
  Part<GameObject> highlight{this, "highlight"};
  PartList<Widget> stripes{this, "stripes"};
  std::string countryCode;
};

// The countries of the flag effect, with a search.
class SelectCountryFlagPanel final : public BasePanel {
 public:
  void Init(const std::vector<CountryColorsConfig::CountryColor>& countries);
  Ref<ClickListener> CreateClickListener() const;
  std::string SelectCountryCode(const std::string& objectName);  // empty when no country has that name

 private:
  void AddCountry(const CountryColorsConfig::CountryColor& country);
  void OnSearchChange(TextInput* input);

  Part<Button> closeButton{this, "closeButton"};
  Part<TextInput> searchInput{this, "searchInput"};
  Part<GameObject> nothingFound{this, "nothingFound"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<GameObject> grid{this, "grid"};
  Part<SelectCountryFlagEntry> tableCountryEntryPrefab{this, "tableCountryEntryPrefab"};
  std::vector<Ref<SelectCountryFlagEntry>> countryEntryList;
};

Ref<SelectCountryFlagPanel> CreateSelectCountryFlagPanel();
