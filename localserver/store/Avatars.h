#pragma once
#include "store/StoreServer.h"

// The bodies of media/avatars.xml, which every player owns.
void GetAvatars(StoreCall& call, Reply& reply);
void EquipAvatar(StoreCall& call, Reply& reply);
