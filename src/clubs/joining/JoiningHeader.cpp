/*
 * Builds a currency header with the club title, wires its back button to the caller's handler and
 * then shows it.
 */
#include "clubs/joining/JoiningHeader.h"

#include "menu/header/HeaderEntry.h"

void ShowJoiningHeader(BaseCommand* screen, std::function<void()> onBack) {
  const auto handle = HeaderCommand::TemplateCurrency();
  handle->Init("Generic.CountryClubs", HeaderMode::Sub, ColorLogic::JexGreen);
  handle->forceFullAnimation = true;
  handle->onBackButton.Add(screen, std::move(onBack));
  HeaderEntry::Show(screen, handle);
}
