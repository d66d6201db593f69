#pragma once
#include "shop/equipment/balls/SelectFXEntry.h"
#include "ui/BasePanel.h"

class ClickListener;
struct ItemWrapper;

// Lists the player's ball effects, those that the store sells, and the option of no effect.
class BallFXSettingsPanel final : public BasePanel {
 public:
  Routine WaitForTween();
  void Init(const std::vector<BallEffect>& owned, const ItemWrapper* storeItem);
  void InitWithNoEffectAvailable() { noFxParent->SetActive(true); }
  void UpdateSelectedEffect(const std::vector<BallEffect>& owned);
  Ref<ClickListener> CreateClickListener() const;

  static bool CheckIfPurchasable(const ItemWrapper* storeItem, const std::string& code);

 private:
  void AddRow(const std::optional<BallEffect>& effect, bool allowPurchase);

  Part<Button> closeButton{this, "closeButton"};
  Part<GameObject> table{this, "table"}, noFxParent{this, "noFxParent"};
  Part<SelectFXEntry> entryPrefab{this, "entryPrefab"};
  Part<PlayTween> playTween{this, "playTween"};
  std::vector<Ref<SelectFXEntry>> selectorList;
};

Ref<BallFXSettingsPanel> CreateBallFXSettingsPanel();
