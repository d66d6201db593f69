/*
 * Shows a panel of country flags and waits for clicks until a known country is chosen or the
 * player leaves. The caller reads the choice from `flagCode` once the routine has ended.
 */
#include "shop/equipment/balls/SelectFlagEffectCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "shop/equipment/balls/SelectCountryFlagPanel.h"
#include "ui/ClickListener.h"

Routine SelectFlagEffectCommand::RunInternal() {
  constexpr double secondsToSeeTheChoice = 0.5;
  const auto panel = Own(CreateSelectCountryFlagPanel());
  panel->Init(CountryColorsConfig::Instance().countryColors);
  const auto clicks = panel->CreateClickListener();
  // A click that yields no configured country leaves the code empty, so the loop waits for the
  // next one.
  while (flagCode.empty()) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    if (clicked == ApplicationEventManager::AndroidBackKeyName || clicked == "Button_Close") co_return;
    const std::string code = panel->SelectCountryCode(clicked);
    if (!code.empty() && CountryColorsConfig::FindCountryByCode(code)) flagCode = code;
  }
  co_await Seconds(secondsToSeeTheChoice);
}
