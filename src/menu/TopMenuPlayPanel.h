#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/scrolling/CenterOnChild.h"
#include "menu/TopMenuLogic.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class TextureWidget;

// A card of the play menu.
class TopMenuPlayEntry final : public TemplateParts {
 public:
  TopMenuPlayEntryMode mode = TopMenuPlayEntryMode::None;
  int index = 0;  // in the menu

  void Init(const TopMenuPlayEntryProperties& properties, int place);
  void SetFocus(bool isFocused);  // the card in the middle is larger

  Part<Button> button{this, "button"};

 private:
  Part<TextureWidget> roomTexture1{this, "roomTexture1"};
  Part<Label> panelName{this, "panelName"};
  Part<Label> description{this, "description"};
  Part<Label> type{this, "type"};
  Part<Sprite> typeIcon{this, "typeIcon"};
  Part<Sprite> modeIcon{this, "modeIcon"};  // until the picture is loaded
};

// Base of the play menus.
class TopMenuPlayBasePanel : public BasePanel {
 public:
  const Ref<ClickListener> clicks = New<ClickListener>();  // on the cards
  Event<void()> onNewCards;                                // after the cards were replaced

  TopMenuPlayEntry* GetTopMenuPlayEntry(TopMenuPlayEntryMode mode) const;  // null if the mode isn't offered
  TopMenuPlayEntry* EntryOf(const GameObject* clicked) const;
  virtual void RemoveTopMenuPlayEntry(TopMenuPlayEntryMode mode);

 protected:
  // Replaces all cards. The shootout's card has its own template.
  void ShowModes(const TopMenuLogic::Modes& modes, TopMenuPlayEntry* prefab, TopMenuPlayEntry* shootoutPrefab,
                 GameObject* grid);

  std::vector<Ref<TopMenuPlayEntry>> entries;
};

// The mobile play menu: cards side by side, with a dot for each.
class TopMenuPlayPanel final : public TopMenuPlayBasePanel {
 public:
  void Init(const TopMenuLogic::Modes& modes);

  void RemoveTopMenuPlayEntry(TopMenuPlayEntryMode mode) override;

 private:
  Routine CenterFocusedCard();
  void OnCenter(GameObject* centered);

  Part<TopMenuPlayEntry> roomEntryPrefab{this, "roomEntryPrefab"};
  Part<TopMenuPlayEntry> shootoutEntryPrefab{this, "shootoutEntryPrefab"};
  Part<GameObject> roomGrid{this, "roomGrid"};
  Part<GameObject> dotGrid{this, "dotGrid"};
  Part<GameObject> roomEntryDotPrefab{this, "roomEntryDotPrefab"};
  Ref<CenterOnChild> centerOnChild;
  std::vector<Ref<GameObject>> dots;
};

Ref<TopMenuPlayPanel> CreateTopMenuPlayPanel();
