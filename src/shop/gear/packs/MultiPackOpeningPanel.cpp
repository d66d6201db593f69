/*
 * Picks the boxes that stand for an award and labels them. Init cuts the list to the places
 * available, fills the labels and passes the same entries in the same order to SetBoxes, which
 * sets up the models.
 */
#include "shop/gear/packs/MultiPackOpeningPanel.h"

#include "core/strings/StringTable.h"
#include "shop/gear/SponsorLogic.h"
#include "shop/gear/packs/PackTiers.h"
#include "shop/gear/packs/SponsorBoxController.h"

PANEL(CreateMultiPackOpeningPanel, MultiPackOpeningPanel, "MultiPackOpeningPanel", BaseWidth)

void MultiPackOpeningPanel::Init(const std::string& title, std::vector<BoxData> boxData) {
  // The list starts with the lowest tier, so cutting at the front keeps the best. Of five tiers,
  // the lowest two are dropped.
  if (std::ssize(boxData) > SponsorBoxController::MostBoxes)
    boxData.erase(boxData.begin(), boxData.end() - SponsorBoxController::MostBoxes);
  // Of three, the best box stands in the middle.
  using Places = std::vector<BoxLabels*>;
  // Two boxes take the outer places, box3 and box1, and leave the middle empty.
  const Places places = boxData.size() == 1 ? Places{box2} : Places{box3, box1, box2};
  for (BoxLabels* labels : Places{box1, box2, box3}) labels->gameObject->SetActive(false);
  for (std::size_t i = 0; i < boxData.size(); ++i) places[i]->Show(boxData[i]);
  SetBoxes(title, std::move(boxData));
}

void MultiPackOpeningPanel::BoxLabels::Show(const BoxData& box) {
  const bool isCustom = box.tier == SponsorPackData::PackTier::Custom;
  name->SetText(isCustom ? "" : StringTable::GetFormattedString("sponsor.packs", PackTiers::DisplayName(box.tier)));
  brand->SetText(SponsorLogic::IsDefaultSponsor(box.sponsorCode) ? "" : box.sponsorCode);
  quantity->SetText(ToText(box.count, "N0") + "x");
  gameObject->SetActive(true);
}
