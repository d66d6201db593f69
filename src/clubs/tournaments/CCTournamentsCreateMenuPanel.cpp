/*
 * Maps the wizard's pages to a row of tabs by position: a Page value is the index of its tab. Init
 * locks the later tabs, and the wizard unlocks them one by one.
 */
#include "clubs/tournaments/CCTournamentsCreateMenuPanel.h"

PANEL(CreateCCTournamentsCreateMenuPanel, CCTournamentsCreateMenuPanel, "CountryClubs/CCTournamentsCreateMenuPanel",
      BaseWidth)
PANEL(CreateCT_NavPanel, CT_NavPanel, "CT_NavPanel", BaseWidth)

void CCTournamentsCreateMenuPanel::Init() {
  // Starts at 1 because the first page, Details, is open from the start.
  for (std::size_t page = 1; page < tabButtons.size(); ++page) tabButtons[page]->SetEnabled(false);
}

Ref<ClickListener> CCTournamentsCreateMenuPanel::CreateClickListener() const {
  const auto clicks = New<ClickListener>();
  for (Toggle* tab : tabButtons) clicks->Attach(tab);
  return clicks;
}

std::optional<CCTournamentsCreateMenuPanel::Page> CCTournamentsCreateMenuPanel::PageOf(
    const GameObject* clicked) const {
  // The third tab, for example, is found at offset 2, which is Page::Extras. Other objects give
  // nullopt.
  const auto found = std::ranges::find(tabButtons, clicked, [](const auto& tab) { return tab->gameObject; });
  return found == tabButtons.end() ? std::nullopt : std::optional(Page(found - tabButtons.begin()));
}

void CCTournamentsCreateMenuPanel::SetActiveButton(Page page) {
  tabButtons[std::size_t(page)]->Set(true, Toggle::Notify::No);
}
void CCTournamentsCreateMenuPanel::EnableButton(Page page) { tabButtons[std::size_t(page)]->SetEnabled(true); }
