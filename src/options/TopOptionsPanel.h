#pragma once
#include "account/care/TopAccountEntry.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "options/selectors/OptionSelector.h"
#include "state/options/OptionsLogic.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The settings on a handset: a tab for each kind of option, the account, and help.
class TopOptionsPanel final : public BasePanel {
 public:
  // Called for a click on a tile that can't be changed now
  std::function<void()> displayPhigolfAvailabilityMessage, displayDisabledInGameMessage;

  void Init(OptionsLogic::OpenedIn openedIn);
  const Ref<ClickListener>& CreateClickListener();  // includes the account page while it is shown
  bool ShowTab(const GameObject* clicked);          // false: not a tab

  // Null on the other tabs
  const Ref<TopAccountEntry>& Account() const { return account; }
  void SetAccountOptions();

 private:
  using Tab = std::pair<const Part<Toggle>*, void (TopOptionsPanel::*)()>;
  std::vector<Tab> Tabs() const;
  void SetHomeOptions();
  void SetGraphicOptions();
  void SetAudioOptions();
  void SetDeviceOptions();
  void SetFAQOptions();

  void Created() override;
  void Clear();
  template <class Tile>
  Tile* Add(void (*fill)(Tile&));
  void DisableInGame(OptionSelector* tile);  // during a game
  template <class Page>
  Page* ShowPage(const char* templateName);  // instead of tiles

  Part<Toggle> homeButton{this, "homeButton"};
  Part<Toggle> graphicButton{this, "graphicButton"};
  Part<Toggle> audioButton{this, "audioButton"};
  Part<Toggle> deviceButton{this, "deviceButton"};
  Part<Toggle> accountButton{this, "accountButton"};
  Part<Toggle> faqButton{this, "faqButton"};
  Part<OptionSelectorBoolean> tilePrefab{this, "tilePrefab"};  // also copied for the other kinds
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<Grid> grid{this, "grid"};
  Part<GameObject> centerLocator{this, "centerLocator"};
  Part<Label> versionLabel{this, "versionLabel"};

  OptionsLogic::OpenedIn openedIn = OptionsLogic::OpenedIn::MainMenu;
  Ref<ClickListener> clicks;
  std::vector<Ref<GameObject>> contents;                                   // of the current tab
  std::vector<Weak<OptionSelector>> skyTrakOptionList, phiZuzuOptionList;  // visible while their device is in use
  Ref<TopAccountEntry> account;
};

Ref<TopOptionsPanel> CreateTopOptionsPanel();
