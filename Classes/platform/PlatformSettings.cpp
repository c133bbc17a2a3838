/*
 * Keeps one changeable set of settings, made at first use.
 */
#include "platform/PlatformSettings.h"

PlatformSettings& PlatformSettings::get() {
    static auto& settings = *new PlatformSettings;
    return settings;
}
