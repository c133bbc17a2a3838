-- Tabs that this package hides: false hides one, whatever is not named here is shown.
UISwitch = {
    SkillExtentReached = true,
}
