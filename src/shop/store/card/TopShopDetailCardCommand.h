/*
 * Declares the command that shows an item's card and reports how the visit ended. A caller picks
 * one of the five factories by what it has in hand, which is the store's shared data, a single
 * item or a wrapper, and reads the outcome from result. The work is split into coroutines for
 * loading, paging and checkout around one RunInternal.
 */
#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class NoClickPanel;
class TopShopDetailCardPanel;
class TopShopMainPanel;
class TopShopMyOffersPanel;
// Without a stated base, a scoped enum has int underneath, so it can be passed by value here
// before its values are known. Its definition must keep int.
enum class CheckoutAisle;
struct Item;
struct ItemWrapper;
struct TopShopData;

// The card of one item, over whatever screen opened it: the only way to buy, rent or give what the store sells.
class TopShopDetailCardCommand final : public TypedBaseCommand<TopShopDetailCardCommand> {
 public:
  enum class Result { Back, Purchased, Gifted, Rented, Recommendation, Failed };
  // Starts as Back, so a run that sets no other outcome counts as the player having gone back.
  Result result = Result::Back;
  std::shared_ptr<TopShopData> shopData;

  // For the store's selected item, with paging.
  static Ref<TopShopDetailCardCommand> Create(BaseCommand* parent, const std::shared_ptr<TopShopData>& shopData,
                                              TopShopMainPanel* mainPanel, TopShopMyOffersPanel* offersPanel);
  static Ref<TopShopDetailCardCommand> Create(BaseCommand* parent, const std::shared_ptr<Item>& item,
                                              bool canEditEquipment, bool allowItemPaging);
  static Ref<TopShopDetailCardCommand> CreateFromGivenWrapper(BaseCommand* parent,
                                                              const std::shared_ptr<ItemWrapper>& wrapper,
                                                              bool canEditEquipment, bool allowItemPaging);
  static Ref<TopShopDetailCardCommand> CreateViewOnly(BaseCommand* parent, const std::shared_ptr<Item>& item);
  static Ref<TopShopDetailCardCommand> CreateViewOnlyFromGivenWrapper(BaseCommand* parent,
                                                                      const std::shared_ptr<ItemWrapper>& wrapper);

 private:
  Routine RunInternal() override;
  RoutineOf<bool> Load();
  RoutineOf<bool> LoadRentalPrices();
  RoutineOf<bool> LoadItem();
  RoutineOf<bool> LoadComparisonItems();
  void CreatePanels();

  // These return whether the card stays open.
  RoutineOf<bool> HandleClick(Ref<GameObject> clicked);
  RoutineOf<bool> Page(int step);
  RoutineOf<bool> Checkout(CheckoutAisle aisle);
  Routine SelectComparedItem(std::shared_ptr<Item> item);

  // The first factory is the one that takes these two panels. They are held weakly, so the card
  // doesn't keep the screens beneath it alive, and either may be gone when it is needed.
  Weak<TopShopMainPanel> mainPanel;
  Weak<TopShopMyOffersPanel> offersPanel;
  Ref<NoClickPanel> noClickPanel;
  Ref<TopShopDetailCardPanel> cardPanel;
  // The view-only factories have no paging argument for their callers to set.
  bool allowItemPaging = true, viewOnly = false;
  bool useItemGiven = false;  // the caller brought the whole record
};
