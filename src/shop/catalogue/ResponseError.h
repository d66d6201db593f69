#pragma once
#include "engine/data/XmlFields.h"

// Why the store has turned down a transaction. Nothing in the game uses it yet.
ENUM(ResponseError, None, ZazUraz_Error = 10000, ZazUraz_ItemDisabled = 11000, ZazUraz_ItemEquipped,
     ZazUraz_TransactionFailed = 12000, ZazUraz_TransactionDenied, ZazUraz_LookupFailed)
