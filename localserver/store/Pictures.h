#pragma once
#include <optional>

#include "store/StoreServer.h"

namespace localserver {

class Media;

// The pictures that players choose for their profiles and their clubs: one each, which everybody may see.
void UploadPicture(StoreCall& call, Reply& reply);
std::string TakeClubPicture(StoreCall& call, const pugi::xml_node& club, Reply& reply);  // its name; empty: refused
std::optional<Reply> FindUploadedPicture(const World& world, const std::string& path);
std::string LogoAddressOf(const World& world, const pugi::xml_node& club);  // uploaded, or of the library
std::string PictureAddressOf(const World& world, const Player& player);     // their own, or a drawn portrait

// "/VERSION/images/user/ID/avatar" is a picture like any other file: it needs no token.
bool IsPortraitPath(const std::string& path);
Reply PortraitAt(World& world, const Media& media, const std::string& path);

}  // namespace localserver
