#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/scrolling/CenterOnChild.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "menu/TopMenuLogic.h"
#include "ui/BasePanel.h"

class ClickListener;

// A card of the play menu. Its template names the game mode that it is for.
class TopMenuPlayEntry final : public TemplateParts {
 public:
  Value<std::string> mode{this, "mode", ""};
  int index = 0;  // in the menu

  TopMenuPlayEntryMode Mode() const;
  void Init(int place);
  void SetFocus(bool isFocused);  // the one in the middle stands out

  Part<Button> button{this, "button"};

 private:
  Part<Label> panelName{this, "panelName"};
  Part<Label> description{this, "description"};
  Part<Label> type{this, "type"};
  Part<GameObject> multiIcon{this, "multiIcon"};
  Part<GameObject> soloIcon{this, "soloIcon"};
};

// What there is to play, side by side.
class TopMenuPlayPanel final : public BasePanel {
 public:
  void Init(const TopMenuLogic::Modes& modes);
  Ref<ClickListener> CreateClickListener() const;
  TopMenuPlayEntry* GetTopMenuPlayEntry(TopMenuPlayEntryMode mode) const;  // absent when it isn't offered
  TopMenuPlayEntry* EntryOf(const GameObject* clicked) const;

 private:
  void OnShow() override { StartRoutine(CenterFocusedCard()); }
  Routine CenterFocusedCard();
  void OnCenter(GameObject* centered);

  PartList<TopMenuPlayEntry> roomEntryPrefab{this, "roomEntryPrefab"};
  Part<GameObject> roomGrid{this, "roomGrid"};
  Part<GameObject> dotGrid{this, "dotGrid"};
  Part<GameObject> roomEntryDotPrefab{this, "roomEntryDotPrefab"};
  Ref<CenterOnChild> centerOnChild;
  std::vector<Ref<TopMenuPlayEntry>> entries;
  std::vector<Ref<GameObject>> dots;
};

Ref<TopMenuPlayPanel> CreateTopMenuPlayPanel();
