#pragma once

// Sprite names used by several screens
namespace AtlasLogic {
inline constexpr const char* CoinSpriteAtlasName = "silverStack01";
inline constexpr const char* CreditsSpriteAtlasName = "th_jex_coin2";
inline constexpr const char* maleGenderSprite = "top_shop_gender_m_icon";
inline constexpr const char* femaleGenderSprite = "top_shop_gender_f_icon";
inline constexpr const char* WedgeMultiOption = "top_shop_Loft_icon";
inline constexpr const char* GeneralMultiOption = "top_shop_multiples_icon";
inline constexpr int arrowPadding = 15;  // between a label and the arrow or coin beside it
}  // namespace AtlasLogic
