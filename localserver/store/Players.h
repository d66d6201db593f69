#pragma once
#include "store/StoreServer.h"

void BlockPlayer(StoreCall& call, Reply& reply);
void UnblockPlayer(StoreCall& call, Reply& reply);
