/*
 * Fills a confirmation panel with one member and waits for the answer. Two factories create the
 * same class from different layouts, one for ownership transfers and one for removals. Init has to
 * come before Ask, which destroys the panel.
 */
#include "clubs/tools/ConfirmMemberPanel.h"

#include "clubs/CountryClubMemberData.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "ui/ClickListener.h"

PANEL(CreateCC_ConfirmOwnershipTransferPanel, ConfirmMemberPanel, "CC_ConfirmOwnershipTransferPanel", BaseWidth)
PANEL(CreateCC_ConfirmRemoveMemberPanel, ConfirmMemberPanel, "CC_ConfirmRemoveMemberPanel", BaseWidth)

void ConfirmMemberPanel::Init(const CountryClubMemberData& member) {
  playerNameLabel->SetText(member.username);
  ImageLoader::Load(this, MediaProvider::GetProfileImageUrl(member.username), playerTexture);
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(member.country + ".png"), flagTexture);
}

RoutineOf<bool> ConfirmMemberPanel::Ask(Ref<ConfirmMemberPanel> panel) {
  const auto clicks = ListenTo(panel->cancelButton, panel->confirmButton);
  const auto clicked = co_await clicks->NextOrBack();
  // Going back counts as a refusal. The comparison must come before Destroy, as it still reads the
  // panel's button.
  const bool isConfirmed = clicked == panel->confirmButton->gameObject;
  panel->Destroy();
  co_return isConfirmed;
}
