#pragma once
#include <memory>
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "core/terms/ItemCategory.h"

class GiftItemRequest;
class TopShopRecommendationPanel;
struct TopShopData;

// Shows the receipt of a purchase, a rental or a gift, and equips the item if the player asks for it.
class TopShopReceiptCommand final : public TypedBaseCommand<TopShopReceiptCommand> {
 public:
  enum class Result { Back, Equipment, Recommendation };  // Equipment: the player has to place it by hand
  Result result = Result::Back;
  std::shared_ptr<TopShopData> shopData;

  static Ref<TopShopReceiptCommand> Create(BaseCommand* parent, const std::shared_ptr<TopShopData>& shopData);
  static Ref<TopShopReceiptCommand> CreateForRental(BaseCommand* parent, const std::shared_ptr<TopShopData>& shopData,
                                                    ItemRentalDuration duration);
  static Ref<TopShopReceiptCommand> CreateForGift(BaseCommand* parent, const std::shared_ptr<TopShopData>& shopData,
                                                  const Ref<GiftItemRequest>& gift);

 private:
  Routine RunInternal() override;
  void CreatePanel();
  Routine Equip();

  std::optional<ItemRentalDuration> rentDuration;
  Ref<GiftItemRequest> giftRequest;
  Ref<TopShopRecommendationPanel> recommendationPanel;
};
