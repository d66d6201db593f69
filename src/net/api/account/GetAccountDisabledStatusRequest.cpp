#include "net/api/account/GetAccountDisabledStatusRequest.h"
