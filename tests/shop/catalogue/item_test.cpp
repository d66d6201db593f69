#include "shop/catalogue/Item.h"

#include <gtest/gtest.h>

#include "engine/object/World.h"

TEST(Item, CostsLessWhileThereIsADiscount) {
  World world;
  Item item;
  item.price = 700;
  item.priceRetail = 900;
  EXPECT_EQ(item.Price(), 900);
  item.discount = Discount();
  item.discount->secondsRemaining = 3600;
  EXPECT_EQ(item.Price(), 700);
  EXPECT_TRUE(item.IsOnSale());
  item.discount->received = DateTime::UtcNow() - TimeSpan::FromHours(2);
  EXPECT_FALSE(item.IsOnSale());
  EXPECT_EQ(item.Price(), 900);
  item.coins = 5;
  EXPECT_EQ(item.Price(), 5);
}
