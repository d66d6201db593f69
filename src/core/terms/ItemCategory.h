/*
 * Names the ways to class, sort, filter, price and rent items. The lists are numbered
 * independently, so a number from one means nothing in another: 2 is Club in ItemType but
 * Woods_Hybrids in ItemCategory.
 */
#pragma once
#include "engine/data/Enumeration.h"

/* Values count up from None at 0, so a name inserted in the middle renumbers those after it. */
ENUM(ItemType, None, Bundle, Club, Ball, Avatar, Snack, RealWorld, Bag, Gear)
ENUM(ItemCategory, None, Drivers, Woods_Hybrids, Irons, Wedges, Putters, Bundles, Balls, Avatars, GiftCards, ZuzuGear,
     Travel, Autos, Drinks, Elite, CoinGear, BallEffects, Enhancements, Passes, Subscriptions, ClubSets, PremiumBalls,
     SponsoredBalls, Recommended, Sales, ZazUrazRecommendedItemSubscriptions, Billboards, PostRentalDiscount)
ENUM(ItemSortOrder, None, All, Newest, Price, PriceDescending, Brand, Level, LevelDescending, Recommended, Distance,
     Spin, MeterSpeed, Precision, SortOrder)
ENUM(ItemFilter, None, Available, NotAlreadyOwned, AvailableAndNotAlreadyOwned, PostRentalDiscount)
ENUM(ItemCurrency, None, Credits, Coins)
ENUM(ItemRentalDuration, Day1, Day7, Day30, Hour2)
ENUM(ItemRentalPromoType, None, Rental)
ENUM(SnackType, None, Drink, MeterBoost, SpeedUpBoost, LevelUp, CountryClubTicket, SlowMeter, CountryClubCourse,
     PremierMembership, ZuzuBallEffects, CourseNotebook)
