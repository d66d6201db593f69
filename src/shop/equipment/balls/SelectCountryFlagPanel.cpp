#include "shop/equipment/balls/SelectCountryFlagPanel.h"

#include "core/text/Extensions.h"
#include "engine/data/Text.h"
#include "state/game/rules/BallEffects.h"
#include "ui/ClickListener.h"

PANEL(CreateSelectCountryFlagPanel, SelectCountryFlagPanel, "SelectCountryFlagPanel", BaseWidth)

void SelectCountryFlagPanel::Init(const std::vector<CountryColorsConfig::CountryColor>& countries) {
  closeButton->gameObject->SetActive(GameLogic::HasEquippedFlagCode());
  searchInput->onChange.Add(this, &SelectCountryFlagPanel::OnSearchChange);
  for (const auto& country : countries) AddCountry(country);
}

void SelectCountryFlagPanel::AddCountry(const CountryColorsConfig::CountryColor& country) {
  const auto entry = countryEntryList.emplace_back(Instantiate(tableCountryEntryPrefab, grid));
  entry->gameObject->name = ToLower(country.name);
  if (entry->gameObject->name == "united states") {
    entry->gameObject->name.insert(0, "0_");
    entry->gameObject->SetSiblingIndex(0);
  }
  entry->countryLabel->SetText(country.name);
  entry->countryCode = country.countryCode;
  for (std::size_t i = 0; i < entry->stripes.size(); ++i) {
    entry->stripes[i]->gameObject->SetActive(i < country.colors.size());
    if (i < country.colors.size()) entry->stripes[i]->SetColor(HexColorHelper::HexToRGB(country.colors[i]));
  }
  const bool isEquipped = country.countryCode == GameLogic::GetEquippedFlagCode();
  entry->highlight->SetActive(isEquipped);
  entry->gameObject->Find<Button>()->SetEnabled(!isEquipped);
}

Ref<ClickListener> SelectCountryFlagPanel::CreateClickListener() const {
  const auto clicks = ListenTo(closeButton);
  clicks->Attach(searchInput->gameObject);  // keeps the back key working if no country is found
  for (const auto& entry : countryEntryList) clicks->Attach(entry->gameObject->Find<Button>());
  return clicks;
}

std::string SelectCountryFlagPanel::SelectCountryCode(const std::string& objectName) {
  const auto chosen =
      std::ranges::find(countryEntryList, objectName, [](const auto& entry) { return entry->gameObject->name; });
  if (chosen == countryEntryList.end()) return "";
  for (const auto& entry : countryEntryList) entry->highlight->SetActive(entry == *chosen);
  return (*chosen)->countryCode;
}

void SelectCountryFlagPanel::OnSearchChange(TextInput* input) {
  const std::string query = ToLower(input->Value());
  bool isAnyFound = false;
  for (const auto& entry : countryEntryList) {
    const bool isFound = entry->gameObject->name.find(query) != std::string::npos;
    entry->gameObject->SetActive(isFound);
    isAnyFound |= isFound;
  }
  nothingFound->SetActive(!isAnyFound);
  StartRoutine(RepositionScrollView(scrollView, {0, 0}));
}
