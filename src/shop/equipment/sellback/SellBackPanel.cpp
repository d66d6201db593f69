/*
 * Builds the scrolling list of clubs for sale, with a heading for each category that has clubs and
 * the entries below it. Init may run again on the same panel: it drops the old rows and builds new
 * ones from the given items. A listener knows only the entries that exist when it is created, so a
 * new one is needed after each Init.
 */
#include "shop/equipment/sellback/SellBackPanel.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "net/api/inventory/GetSellableItemsRequest.h"
#include "ui/ClickListener.h"

PANEL(CreateSellBackPanel, SellBackPanel, "SellBackPanel", BaseWidth)

void SellBackEntry::Init(const SellBackData& data) {
  club = data;
  // Either the equipped mark or the sell button is active, which keeps an equipped club from being
  // chosen.
  equipParent->SetActive(club.isEquipped);
  sellButton->gameObject->SetActive(!club.isEquipped);
  nameLabel->SetText(club.itemName);
  priceLabel->SetText(ToText(club.itemPrice, "N0"));
  ImageLoader::Load(this, MediaProvider::GetMediaUrl(club.imageUrl), itemTexture);
}
void SellBackEntry::Destroyed() { ImageLoader::Remove(this); }

void SellBackPanel::Init(const std::vector<SellableItem>& items) {
  using enum SellBackData::Category;
  // The headings are created in this order. A category without a row here is not listed.
  static constexpr struct {
    SellBackData::Category category;
    const char *titleKey, *name;
  } sections[] = {{Driver, "YOURDRIVERS", "0_Driver_Grid"}, {Wood, "YOURWOODS", "1_Wood_Grid"},
                  {Hybrid, "YOURHYBRIDS", "2_Hybrid_Grid"}, {Iron, "YOURIRONS", "3_Iron_Grid"},
                  {Wedge, "YOURWEDGES", "4_Wedge_Grid"},    {Putter, "YOURPUTTERS", "5_Putter_Grid"}};

  entries.clear();
  // The entries sit in the grids of their headers and go with them.
  for (const auto& header : std::exchange(gridList, {})) header->gameObject->DestroyNow();
  for (const auto& section : sections) {
    std::vector<SellBackData> clubs;
    for (const SellableItem& item : items) {
      if (auto club = SellBackData::Of(item); club.category == section.category) clubs.push_back(std::move(club));
    }
    if (clubs.empty()) continue;
    SellBackHeaderGrid& header = AddHeader(section.name);
    header.titleLabel->SetText(StringTable::GetString(section.titleKey));
    AddEntries(header, std::move(clubs));
  }
  nothingToSellParent->SetActive(entries.empty());
  // The spacer lets the last club scroll clear of the list's soft edge.
  if (!entries.empty()) AddHeader("Empty_Buffer_Grid").HideGrid();
  StartRoutine(RepositionScrollView(scrollGridView, {0, 0}));
}

SellBackHeaderGrid& SellBackPanel::AddHeader(const std::string& name) {
  gridList.push_back(Instantiate(sellBackGridEntryPrefab, gridParent));
  gridList.back()->gameObject->name = name;
  // Refers to the object and not to the vector's element, so it stays valid when gridList grows.
  return *gridList.back();
}

void SellBackPanel::AddEntries(const SellBackHeaderGrid& header, std::vector<SellBackData> clubs) {
  // Clubs with equal prices may come in any order, because this sort isn't stable.
  std::ranges::sort(clubs, std::greater(), &SellBackData::itemPrice);
  int number = 0;
  for (const SellBackData& club : clubs) {
    entries.push_back(Instantiate(sellBackEntryPrefab, header.itemsGrid));
    // The padding keeps the names in numeric order when compared as text: 00002 comes before
    // 00010. Numbers restart at 0 in each category.
    entries.back()->gameObject->name = Format("{0:D5}_SelLBackEntry", {number++});
    entries.back()->Init(club);
  }
}

Ref<ClickListener> SellBackPanel::CreateClickListener() const {
  const auto clicks = New<ClickListener>();
  for (const auto& entry : entries) clicks->Attach(&*entry->sellButton);
  return clicks;
}
