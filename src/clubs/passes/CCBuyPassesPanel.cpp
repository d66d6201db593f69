#include "clubs/passes/CCBuyPassesPanel.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"

PANEL(CreateCCBuyPassesPanel, CCBuyPassesPanel, "CountryClubs/CCBuyPassesPanel", FixedSize)

namespace {
struct Offer {
  int passes, percent;  // percent of the price for single passes
};
constexpr Offer kOffers[] = {{1, 100}, {5, 95}, {25, 92}, {50, 90}};
}  // namespace

static const Offer& OfferOf(const PartList<Toggle>& toggles) {
  const auto chosen = std::ranges::find_if(toggles, [](const auto& toggle) { return toggle->Value(); });
  return kOffers[std::min(std::size_t(chosen - toggles.begin()), std::size(kOffers) - 1)];
}

void CCBuyPassesPanel::Init(int members) {
  activeMembers = members;
  activePlayersLabel->SetText(StringTable::GetFormattedString("CC.Leaderboards.GiftCCPassesMessage", ToText(members)));
  for (const auto& toggle : amountToggles) toggle->onChange.Add(this, [this](Toggle*) { ShowCost(); });
  purchaseButton->SetEnabled(members > 0);
  ShowCost();
}

int CCBuyPassesPanel::SelectedPasses() const { return OfferOf(amountToggles).passes; }
int CCBuyPassesPanel::TotalCost() const {
  const Offer& offer = OfferOf(amountToggles);
  return MobileConfigRepository::Vars().settings.singlePassPrice * activeMembers * offer.passes * offer.percent / 100;
}
