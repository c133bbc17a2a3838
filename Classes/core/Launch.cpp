#include "core/Launch.h"
