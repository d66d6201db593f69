#pragma once
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The tabs of the tournament wizard. A tab can be opened once the page before it is done.
class CCTournamentsCreateMenuPanel final : public BasePanel {
 public:
  enum class Page { Details, Rounds, Extras, Purse, Publish };

  void Init();
  Ref<ClickListener> CreateClickListener() const;
  std::optional<Page> PageOf(const GameObject* clicked) const;
  void SetActiveButton(Page page);
  void EnableButton(Page page);
  void EnableInput(bool on) { acceptInput = on; }

  bool acceptInput = false;  // false while pages change: clicks are ignored

 private:
  PartList<Toggle> tabButtons{this, "tabButtons"};  // in the order of the pages
};

Ref<CCTournamentsCreateMenuPanel> CreateCCTournamentsCreateMenuPanel();

// Never shown, but its back button is part of the wizard's click listener.
class CT_NavPanel final : public BasePanel {
 public:
  Part<Button> backButton{this, "backButton"};
};

Ref<CT_NavPanel> CreateCT_NavPanel();
