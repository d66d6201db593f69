#pragma once
#include <optional>

#include "store/StoreServer.h"

// The pictures that players choose for their profiles: one each, which everybody may see.
void UploadPicture(StoreCall& call, Reply& reply);
std::optional<Reply> FindUploadedPicture(const World& world, const std::string& path);
std::string PictureAddressOf(const World& world, const Player& player);  // who has one
