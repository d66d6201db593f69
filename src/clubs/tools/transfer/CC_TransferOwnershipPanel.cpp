/*
 * Lists the members who may take over the club and reports the one selected. Init filters a copy
 * of the members, and FillRow later binds rows to the list kept by the base class.
 */
#include "clubs/tools/transfer/CC_TransferOwnershipPanel.h"

#include "core/config/MobileConfigRepository.h"
#include "state/player/PlayerLogic.h"

PANEL(CreateCC_TransferPanel, CC_TransferOwnershipPanel, "CC_TransferOwnershipPanel", BaseWidth)

void CC_TransferOwnershipPanel::Init(const std::vector<CountryClubMemberData>& all) {
  const Tier least = MobileConfigRepository::Vars().settings.clubCreationTier;
  const std::int32_t own = PlayerLogic::CurrentPlayer()->csUserId;
  std::vector<CountryClubMemberData> heirs = all;
  std::erase_if(heirs, [&](const auto& member) { return member.tier < least || member.csUserId == own; });
  nobodyParent->SetActive(heirs.empty());
  UpdateMembers(std::move(heirs));
}

void CC_TransferOwnershipPanel::FillRow(GameObject* object, int index) {
  auto* row = PartOf<CC_TransferOwnershipEntry>(object);
  row->Init(members[index]);
  // The member is looked up at the press, and handlers get a copy that doesn't depend on the list.
  row->selectButton->onClick.Add(this,
                                 [this, index](GameObject*) { OnSelect.Raise(CountryClubMemberData(members[index])); });
}
