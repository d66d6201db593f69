#pragma once
#include "shop/equipment/balls/SelectFXEntry.h"
#include "ui/BasePanel.h"

class ClickListener;
struct ItemWrapper;

// The effects that the player owns, those that the store has beside them, and the choice of none.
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
