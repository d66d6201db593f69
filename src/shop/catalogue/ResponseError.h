#pragma once
#include "engine/data/XmlFields.h"

// The store's reasons for rejecting a transaction. Nothing in the game uses it yet.
ENUM(ResponseError, None, ZazUraz_Error = 10000, ZazUraz_ItemDisabled = 11000, ZazUraz_ItemEquipped,
     ZazUraz_TransactionFailed = 12000, ZazUraz_TransactionDenied, ZazUraz_LookupFailed)
