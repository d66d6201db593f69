#pragma once
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The tabs of the wizard, at the left of its pages. One can be chosen once the page before it is done.
class CCTournamentsCreateMenuPanel final : public BasePanel {
 public:
  enum class Page { Details, Rounds, Extras, Purse, Publish };

  void Init();
  Ref<ClickListener> CreateClickListener() const;
  std::optional<Page> PageOf(const GameObject* clicked) const;
  void SetActiveButton(Page page);
  void EnableButton(Page page);
  void EnableInput(bool on) { acceptInput = on; }

  bool acceptInput = false;  // otherwise clicks don't count: a page is coming or going

 private:
  PartList<Toggle> tabButtons{this, "tabButtons"};  // in the order of the pages
};

Ref<CCTournamentsCreateMenuPanel> CreateCCTournamentsCreateMenuPanel();

// Never shown. Its back button belongs to the wizard's clicks all the same.
class CT_NavPanel final : public BasePanel {
 public:
  Part<Button> backButton{this, "backButton"};
};

Ref<CT_NavPanel> CreateCT_NavPanel();
