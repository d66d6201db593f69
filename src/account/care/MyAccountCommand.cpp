#include "account/care/MyAccountCommand.h"

#include "account/care/MyAccountPanel.h"
#include "menu/header/HeaderEntry.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

namespace {
struct Selection {
  std::string_view button;
  MyAccountCommand::SelectionType type;
  bool closes = false;
};
using enum MyAccountCommand::SelectionType;
constexpr Selection selections[] = {
    {"Button_TermsAndPrivacy", TermsAndPrivacy}, {"Button_GameCenter", GameCenter}, {"Button_Feedback", Feedback},
    {"Button_Tutorial", Tutorial, true},         {"Button_LogOut", Logout, true},   {"Button_Close", Closed, true},
    {"AndroidBackButton", Closed, true},
};
}  // namespace

Routine MyAccountCommand::RunInternal() {
  navHandle = HeaderEntry::ShowNone(this);
  myAccountPanel = OwnPanel(this, CreateMyAccountPanel());
  const auto clicks = myAccountPanel->CreateClickListener();
  for (;;) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    const auto selection = std::ranges::find(selections, clicked, &Selection::button);
    if (selection == std::end(selections)) {
      co_await OpenStore(clicked);
      continue;
    }
    onSelection.Raise(selection->type);
    if (selection->closes) co_return;
  }
}
void MyAccountCommand::OnExit() { HeaderEntry::Remove(navHandle); }

Routine MyAccountCommand::OpenStore(std::string button) {
  using enum InAppSubPanel;
  if (button != "Button_Credits" && button != "Button_Coins") co_return;
  const Covered below{myAccountPanel};
  co_await Call(PurchaseFlowCommand::CreateForBalances(this, button == "Button_Coins" ? Coins : Credits));
}
