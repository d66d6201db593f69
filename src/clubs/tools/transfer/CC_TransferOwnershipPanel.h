/*
 * Declares the list of possible heirs and its rows. Closing goes through the click listener,
 * whereas a selection is raised as an event, so the owner can handle a selection without ending
 * its wait for the panel to close.
 */
#pragma once
#include "clubs/lists/ClubMemberRow.h"
#include "clubs/lists/SortedMemberList.h"
#include "engine/ui/controls/Button.h"
#include "ui/ClickListener.h"

class CC_TransferOwnershipEntry final : public ClubMemberRow {
 public:
  Part<Button> selectButton{this, "selectButton"};
};

// The members who can become the club's owner.
class CC_TransferOwnershipPanel final : public SortedMemberList {
 public:
  void Init(const std::vector<CountryClubMemberData>& members);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(cancelButton, closeButton); }
  Event<void(const CountryClubMemberData&)> OnSelect;

 private:
  void FillRow(GameObject* row, int index) override;

  Part<Button> cancelButton{this, "cancelButton"};
  Part<Button> closeButton{this, "closeButton"};
  Part<GameObject> nobodyParent{this, "nobodyParent"};
};

Ref<CC_TransferOwnershipPanel> CreateCC_TransferPanel();
