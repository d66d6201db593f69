#pragma once
#include "avatar/wardrobe/ApparelPreview.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/DynamicToggle.h"

class ApparelInventoryGearDetailEntry;
class ApparelInventoryItemEnttry;
class ApparelSetBonusEntry;
class PlayTween;
struct ApparelItem;
struct Player;

// The wardrobe: tabs over a grid that shows what is worn or the pieces of one category, the set bonus below it, and the
// card of one piece beside the figure. What is worn, saved and bought is for its command to decide.
class ApparelInventoryPanel final : public BasePanel {
 public:
  ApparelInventoryPanel();
  ~ApparelInventoryPanel() override;

  const Ref<ClickListener> clicks = New<ClickListener>();  // Tiles and cards join it as they are made.
  Part<Button> unlockApparelButton{this, "unlockApparelButton"};
  Part<Toggle> statsViewToggle{this, "statsViewToggle"}, appearanceViewToggle{this, "appearanceViewToggle"};
  Part<DynamicToggle> statsToggle{this, "statsToggle"};  // the overview's tab
  Part<ApparelPreview> preview{this, "preview"};
  Part<Widget> shirtReference{this, "shirtReference"};  // for the tutorial
  Ref<ApparelInventoryGearDetailEntry> detailViewEntry;
  bool detailedViewPositioned = false;  // it has come in, and stays

  void Init(std::shared_ptr<const Player> shown);
  void Open();  // right before it fades in
  Routine FadeIn();
  Routine FadeOut();
  void LockPanel(bool isLocked);
  void ShowLoader(bool show) { loader->SetActive(show); }

  // The grid
  const ApparelCategory* ShownCategory() const { return shownCategory; }  // none: the overview
  const ApparelCategory* CategoryOfTab(const GameObject* tab) const;
  void SwitchToOverview() { ShowGrid(nullptr); }
  void SwitchToCategory(const ApparelCategory& category) { ShowGrid(&category); }
  void ResetBlip(const ApparelCategory& category);
  void Refresh();
  ApparelInventoryItemEnttry* GetItemReference(std::string_view gearCode) const;
  void SetOnlyVisible(const ApparelInventoryItemEnttry* entry);  // none: all are seen again

  // The two views
  void SwitchToNewView();
  void ShowAppearanceLock();
  Routine FadeOutRightPanel();
  Routine FadeInRightPanel();

  // The card
  void CreateApparelItemsDetailsEntry(const ApparelItem& item);
  Routine FadeItemDetailsIn();
  Routine FadeItemDetailsOut();

 private:
  DynamicToggle& TabOf(const ApparelCategory* category) const;
  void ShowGrid(const ApparelCategory* category);
  void CreateStats();
  void CreateItemsFor(const ApparelCategory& category);
  GameObject* AddToGrid(GameObject* prefab);
  void UpdateScrollButtonVisibility();
  void ShowView();
  void OnBonusHideInfo(bool isHidden);
  void LockAllEntries(bool isLocked);

  Part<GameObject> content{this, "content"}, loader{this, "figureLoader"};
  PartList<DynamicToggle> categoryToggles{this, "categoryToggles"};  // in the order of `apparelCategories`
  Part<GameObject> apparelLockedSection{this, "apparelLockedSection"};
  Part<GameObject> itemPrefab{this, "inventoryItemPrefab"}, statPrefab{this, "inventoryStatPrefab"};
  Part<GameObject> gridArea{this, "gridArea"}, detailsLocator{this, "apparelItemDetailsLocator"};
  Part<ScrollView> inventoryScroll{this, "inventoryScroll"};
  Part<Grid> inventoryGrid{this, "inventoryGrid"};
  Part<ApparelSetBonusEntry> setBonusEntry{this, "setBonusEntry"};
  Value<int> itemsPerLine{this, "itemsPerLine", 3};
  Value<Vector2> itemSize{this, "itemSize", {}}, statSize{this, "statSize", {}};

  Part<PlayTween> playTween{this, "playTween"};
  Value<int> panelOnTweenGroup{this, "panelOnTweenGroup", 200};
  Value<int> itemDetailOnTweenGroup{this, "itemDetailOnTweenGroup", 203};
  Value<int> tabOnTweenGroup{this, "tabOnTweenGroup", 203};
  Value<int> statsEntryFlipTweenGroup{this, "statsEntryFlipTweenGroup", 255};

  std::shared_ptr<const Player> player;
  const ApparelCategory* shownCategory = nullptr;
  std::vector<Ref<GameObject>> gridItems;
  bool mainPanelOut = false;
};

Ref<ApparelInventoryPanel> CreateApparelInventoryPanel();
